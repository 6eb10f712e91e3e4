import { MeHomeNoticeViewUI } from './layouts/MeHomeNoticeViewUI'

/** Explains the cards of the user centre. */
export class MeHomeNoticeView extends MeHomeNoticeViewUI {}
