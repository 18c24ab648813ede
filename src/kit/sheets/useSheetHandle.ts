import { type Ref, useImperativeHandle, useRef, useState } from 'react'

export type SheetHandle = {
  /** With `top`, its top edge comes to stand so far below the top of the window. */
  onShow: (top?: number) => Promise<void>
  /** `then` runs when it has closed: the place to open another sheet. */
  onHide: (then?: () => void) => void
}

type Options = { onOpen?: () => unknown; onClose?: () => void; onShow?: (top?: number) => void }

/** For sheets that a screen opens and closes through a reference, instead of holding their state itself. */
export function useSheetHandle(ref: Ref<SheetHandle> | undefined, { onOpen, onClose, onShow }: Options) {
  const [isOpen, setIsOpen] = useState(false)
  const next = useRef<() => void>(undefined)
  const hide = (then?: () => void) => {
    if (!isOpen) return then?.()
    next.current = then
    setIsOpen(false)
  }
  useImperativeHandle(ref, () => ({
    onShow: async top => {
      if (onOpen) await onOpen()
      onShow?.(top)
      setIsOpen(true)
    },
    onHide: hide,
  }))
  const onClosed = () => {
    onClose?.()
    next.current?.()
    next.current = undefined
  }
  return { hide, sheet: { isOpen, onClose: () => hide(), onClosed } }
}
