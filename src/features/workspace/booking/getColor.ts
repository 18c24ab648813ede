import { settingApp } from '@/kit/settingApp'

const { greenLigth, orange, redLigth, ligthBlue, color } = settingApp

/** By the code of an initial, each up to a last one. */
const colorsByCode: [last: number, color: string][] = [
  [69, greenLigth],
  [74, orange],
  [79, redLigth],
  [84, ligthBlue],
  [89, greenLigth],
  [95, color],
  [100, '#FDBD41'],
  [105, '#7569BB'],
]

/** The colour of somebody's bookings: the initial of the last name but one decides, in a single name its own. */
export function getColor(fullName: string | null | undefined) {
  const [initial = ''] = (fullName ?? '')
    .split(' ')
    .flatMap(word => word[0] ?? [])
    .slice(-2)
  const code = initial.charCodeAt(0)
  return colorsByCode.find(([last]) => code <= last)?.[1] ?? greenLigth
}
