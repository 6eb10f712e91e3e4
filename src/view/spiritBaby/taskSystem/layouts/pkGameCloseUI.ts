/*
 * Lays out the question whether to leave the challenge, with its two buttons.
 */
import { pageLayout } from '../../../../engine'
import { question } from '../../layouts/question'

export class pkGameCloseUI extends pageLayout(
  'spiritBaby.taskSystem.pkGameClose',
  question('确定退出挑战吗？', 'btn_canle', 'btn_ok'),
) {}
