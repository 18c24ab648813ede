import { formatTime } from '@/core/time/formatTime'
import { toParagraph } from '@/record/page/answer'

/** What somebody has typed, as the services take it. Signs stay signs: nothing typed becomes markup. */
export const convertToHtmlStringRM = toParagraph

/** Stands behind a deadline that has passed, on one line. */
export const lateMark = '(Đã trễ hạn)'.replaceAll(' ', '\u00a0')

/** "lúc 08/03/2031 15:20", behind a name. */
export const atTime = (time: string | undefined) =>
  time ? `lúc ${formatTime(time, 'DD/MM/YYYY HH:mm', true)}` : undefined
