import { useState } from 'react'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { type Option, OptionSheet } from '@/kit/sheets/OptionSheet'
import { colors } from '@/kit/tokens'

type Step = 'options' | 'removal'

/** Which row's "more" was pressed: `more.open(project)`. */
export function useMore<Item>() {
  const [item, setItem] = useState<Item>()
  const [step, setStep] = useState<Step>()
  const open = (pressed: Item) => {
    setItem(pressed)
    setStep('options')
  }
  return { item, step, setStep, open }
}

type MoreSheetProps<Item> = {
  more: ReturnType<typeof useMore<Item>>
  title?: (item: Item) => string
  options: (item: Item) => (Option | false)[]
  /** The options have left the screen: only now can a field of the page take the focus. */
  onClosed?: () => void
  removal: {
    /** The last of the options. */
    label: string
    title: string
    text: string
    isOffered?: (item: Item) => boolean
    /** Asked before the question is put; it tells the user itself why not. */
    isAllowed?: (item: Item) => boolean
    onConfirm: (item: Item) => Promise<unknown>
  }
}

/** What can be done with a row, deleting last. Declining to delete leads back to the options. */
export function MoreSheet<Item>({
  more: { item, step, setStep },
  title,
  options,
  onClosed,
  removal,
}: MoreSheetProps<Item>) {
  if (item === undefined) return null
  const leave = (left: Step) => () => setStep(now => (now === left ? undefined : now))
  const ask = () => removal.isAllowed?.(item) !== false && setStep('removal')
  const last: Option | false = removal.isOffered?.(item) !== false && {
    title: removal.label,
    icon: 'trash',
    color: colors.red,
    onPress: ask,
  }
  return (
    <>
      <OptionSheet
        isOpen={step === 'options'}
        onClose={leave('options')}
        onClosed={onClosed}
        title={title?.(item)}
        options={[...options(item), last]}
      />
      <ConfirmSheet
        isOpen={step === 'removal'}
        onClose={leave('removal')}
        title={removal.title}
        text={removal.text}
        confirmText="Xác nhận"
        cancelText="Huỷ"
        isDestructive
        onCancel={() => setStep('options')}
        // It closes after a failure too, which the action has reported.
        onConfirm={() => removal.onConfirm(item).then(() => true)}
      />
    </>
  )
}
