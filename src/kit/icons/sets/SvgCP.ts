import { actions } from './SvgCPActions'
import { details } from './SvgCPDetails'
import { mail } from './SvgCPMail'
import { marks } from './SvgCPMarks'
import { modules } from './SvgCPModules'
import { pictures } from './SvgCPPictures'

/** The first and largest set of the older screens, one file for each topic. */
export const SvgCP = { ...actions, ...marks, ...modules, ...mail, ...details, ...pictures }
