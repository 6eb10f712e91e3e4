/*
 * Lays out the rules popup: a dimmed ground and a sheet with a heading, an HTML text for page code
 * to fill and a close button.
 */
import { htmlText, image, pageLayout, view } from '../../../engine'
import { dim, ink, sheet } from '../../common/layouts/look'
import { closeButton, heading } from './parts'

/**
 * The size and `centerY` follow `...sheet`, so they override it.
 */
export class ActivityRulesUI extends pageLayout(
  'activity.ActivityRules',
  view({}, [
    image({ ...dim, alpha: 0.8 }),
    image({ var: 'box_container', ...sheet, width: 900, height: 500, centerY: 0 }, [
      heading('lab_title', '活动规则'),
      htmlText({ var: 'html_rule', width: 782, height: 298, fontSize: 25, lineHeight: 36, color: ink, x: 46, y: 121 }),
      closeButton,
    ]),
  ]),
) {}
