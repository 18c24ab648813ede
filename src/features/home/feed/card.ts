import { borderRadius, colors, dimensions } from '@/kit/tokens'

/** The white cards of the home screen. */
export const card = {
  width: dimensions.width_30,
  marginBottom: 12,
  borderRadius: borderRadius.card,
  backgroundColor: colors.background.primary,
}

/** Stands on the blue where a card will be. */
export const cardShade = 'rgba(255, 255, 255, 0.16)'
