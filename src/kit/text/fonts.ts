import { Inter_400Regular } from '@expo-google-fonts/inter/400Regular'
import { loadAsync } from 'expo-font'

export const customFontsToLoad = { interRegular: Inter_400Regular }

/** The family of our texts is built into the application: see `app.config.ts`. This adds its second name. */
export const loadFonts = () => loadAsync(customFontsToLoad)
