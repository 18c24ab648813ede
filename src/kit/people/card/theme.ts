import { dimensions as kitDimensions, topShadow as kitShadow } from '../../tokens'

export { customFontsToLoad } from '../../text/fonts'
export { borderRadius, botShadow, bottomOffsetToast, colors, commonStyle, typography } from '../../tokens'

export const dimensions = { ...kitDimensions, txt_32: kitDimensions.scale(32) }

/** Everything that is raised casts the same shadow here. */
const { lg } = kitShadow
export const topShadow = { xs: lg, sm: lg, md: lg, lg, xl: lg, xxl: lg }
