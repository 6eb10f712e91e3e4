/*
 * Makes four blank pages of 1334 by 750 from one factory; each call returns a class of its own,
 * whose layout name is the given name behind `scholarship.`.
 */
import { pageLayout, view } from '../../engine'
import type { IUIPage } from '../../framework'

/** Nothing opens these yet. */
const emptyPage = (name: string) =>
  class extends pageLayout(`scholarship.${name}`, view({ width: 1334, height: 750 })) implements IUIPage {
    setPageData(): void {}
  }

export const ScholarshipAlert = emptyPage('ScholarshipAlert')
export const ScholarshipDetail = emptyPage('ScholarshipDetail')
export const ScholarshipRecord = emptyPage('ScholarshipRecord')
export const ScholarshipRole = emptyPage('ScholarshipRole')
