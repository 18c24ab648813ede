/*
 * Supplies the field icons and empty pictures of the workflow forms. Named glyphs go through
 * `icon`, while two signs are drawn here, on grids of 16 and 32 given as the last argument. In
 * `iconItemFlowStar` the parameter `disc` is the resolved colour, not a shape.
 */
import { notAbsent, notNull } from '../member'
import { circle, fill, stroke } from '../picture'
import { scene } from '../scenes'
import { drawn } from '../shapes'
import { icon } from './parts'

/**
 * The default for the form fields; the flow star has a blue of its own.
 */
const grey = '#677187'

/** Icons of the workflow forms. */
export const SvgTavro = {
  iconDate: icon('calendar', 24, grey),
  iconDateTime: icon('calendar_clock', 24, grey),
  iconTextArea: drawn(
    notAbsent('size', 16),
    notAbsent('color', grey),
    ink => [stroke(ink, 'M8.2 13.8l5.6-5.6M11.5 13.8l2.3-2.3', 1.33)],
    16,
  ),
  iconEformNo: icon('hash_tag', 24, grey),
  iconRemote: icon('link_01', 24, grey),
  iconEmployee: icon('user', 24, grey),
  iconDepartment: icon('treecompany', 24, grey),
  iconTreeView: icon('dataflow_02', 24, grey),
  iconNoResultFound: scene('search'),
  iconItemFlowStar: drawn(
    notNull('size', 32),
    notNull('color', '#005ED9'),
    disc => [
      fill(disc, circle(16, 16, 16)),
      stroke('#FAFBFC', 'M15.8 4.6v22.9M5.5 10.1l20.6 12M5.5 22.1l20.6-12', 4.6, { cap: 'butt' }),
    ],
    32,
  ),
  iconEmpty: scene('list'),
}
