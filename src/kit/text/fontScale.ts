import { useWindowDimensions } from 'react-native'

/** Phones enlarge text up to 3.5 times. From here on it stays as it is, or screens would hold a few words only. */
export const largestScale = 1.5

/** How much larger than designed the user has text drawn: for what is worked out from the size of its letters. */
export const useFontScale = () => Math.min(useWindowDimensions().fontScale, largestScale)
