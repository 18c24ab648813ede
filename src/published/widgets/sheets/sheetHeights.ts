import { settingApp } from '@/kit/settingApp'

type Screen = { width: number; height: number; statusBarHeight: number }

/** Of a list with a check mark: half the screen for shifts, which scroll, and room for every row of other kinds. */
export const checkListHeight = (rows: number, isShift: boolean, { width, height }: Screen = settingApp) => {
  const needed = 48 * rows + 230
  if (needed <= width) return width
  return isShift ? height / 2 + 50 : needed
}

/** Of a list of radio buttons. Items of type 5 need more room. */
export const pickOneHeight = (items: { type?: unknown }[], { width, height, statusBarHeight }: Screen = settingApp) => {
  const most = height - statusBarHeight - 44
  const needed = 50 * items.length + 150 + (items.some(({ type }) => type === 5) ? 200 : 0)
  if (needed > most) return most
  return needed > width && needed < most ? needed + 80 : width + 80
}

/** Of a note: each letter is taken to be as wide as it is high. */
export const noteHeight = (note: string, letter: number = settingApp.txt_16, line: number = settingApp.width_30) =>
  Math.ceil((note.length * letter) / line) * 24 + 250
