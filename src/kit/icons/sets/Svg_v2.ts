import { actions } from './Svg_v2Actions'
import { files } from './Svg_v2Files'
import { home } from './Svg_v2Home'
import { learning } from './Svg_v2Learning'
import { marks } from './Svg_v2Marks'
import { pictures } from './Svg_v2Pictures'
import { schedule } from './Svg_v2Schedule'

/** The larger set of the older screens, one file for each topic. */
export const Svg_v2 = { ...actions, ...marks, ...schedule, ...learning, ...files, ...home, ...pictures }
