import { listeners } from '../listeners'
import { randomId } from '../randomId'
import { signInQuestion } from './signInQuestion'

/** What the toast view is asked to show; `props` go to the layout of the type as they are. */
export type Toast = {
  type: string
  message: string
  position: string
  autoHide: boolean
  visibilityTime: number
  topOffset: number
  bottomOffset: number
  props: Record<string, unknown>
}

/** The record form; every further field reaches the layout. */
type ToastRequest = {
  type: string
  message: string
  bottomOffset?: number
  visibilityTime?: number
  [more: string]: unknown
}

/** The toast view listens here: a toast to show, or nothing to hide the one on screen. */
export const toasts = listeners<[Toast | undefined]>()

let last: Toast | undefined
toasts.add(toast => {
  last = toast
})
/** The view loads after the first screen and begins with what was said until then. */
export const lastToast = () => last

const isAnswered = (type: string) => type === 'error' && signInQuestion.isOpen()

const showRecord = ({ type, message, bottomOffset = 16, visibilityTime = 2000, ...props }: ToastRequest) => {
  if (!type || !message || isAnswered(type)) return
  toasts.tell({
    type,
    message,
    position: 'bottom',
    autoHide: true,
    visibilityTime,
    topOffset: 16,
    bottomOffset,
    props,
  })
}

/**
 * Shows a short message that hides itself. With texts, an error has the look of an information and stands 40
 * points up; with a record, each type has its own look.
 */
export function ToastShow(request: ToastRequest): void
export function ToastShow(
  type: string,
  text: string | undefined,
  isButtonClose?: boolean,
  visibilityTime?: number,
  position?: string,
): void
export function ToastShow(
  first: string | ToastRequest,
  text?: string,
  isButtonClose?: boolean,
  visibilityTime = 2000,
  position = 'bottom',
) {
  if (typeof first !== 'string') {
    if (first) showRecord(first)
  } else if (first && text && !isAnswered(first)) {
    toasts.tell({
      type: first === 'error' ? 'info' : first,
      message: text,
      position,
      autoHide: true,
      visibilityTime,
      topOffset: 30,
      bottomOffset: 40,
      props: { isButtonClose },
    })
  }
}

/** The component library's form: a toast that counts down starts anew even when its text repeats. */
export const ToastShowLibrary = (request: ToastRequest) =>
  showRecord(request?.isCountDown ? { ...request, uuid: randomId() } : request)

export const ToastHide = () => toasts.tell(undefined)
