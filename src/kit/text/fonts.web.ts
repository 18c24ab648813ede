import { Inter_400Regular } from '@expo-google-fonts/inter/400Regular'
import { Inter_500Medium } from '@expo-google-fonts/inter/500Medium'
import { Inter_600SemiBold } from '@expo-google-fonts/inter/600SemiBold'

export const customFontsToLoad = { interRegular: Inter_400Regular }

const face = (family: string, weight: number, file: unknown) =>
  `@font-face{font-family:${family};font-weight:${weight};font-display:swap;src:url(${file})}`

/** Texts show at once in a font of the device and change when ours has come. */
export async function loadFonts() {
  const style = document.createElement('style')
  style.textContent = [
    face('Inter', 400, Inter_400Regular),
    face('Inter', 500, Inter_500Medium),
    face('Inter', 600, Inter_600SemiBold),
    face('interRegular', 400, Inter_400Regular),
  ].join('')
  document.head.append(style)
}
