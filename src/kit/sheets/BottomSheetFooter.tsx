import { Button, type ButtonProps } from '../buttons/Button'
import { commonStyle } from '../tokens'
import { SheetFooter } from './SheetFooter'

export type BottomSheetFooterProps = {
  buttonLabels?: string | string[]
  /** Of the buttons after the first. */
  btnFooterHierarchy?: ButtonProps['hierarchy']
  /** The second button is red. */
  btnFooterDestructive?: boolean
  inSecondaryBtnFooter?: boolean
  /** Every button closes the sheet; those after the first call this before. */
  onOk?: () => void
}

export function BottomSheetFooter({
  buttonLabels = [],
  btnFooterHierarchy,
  btnFooterDestructive,
  inSecondaryBtnFooter,
  onOk,
  onClose,
}: BottomSheetFooterProps & { onClose: () => void }) {
  const labels = [buttonLabels].flat()
  const isOne = labels.length < 2
  return (
    <SheetFooter>
      {(isOne ? [labels[0] || 'Đóng'] : labels).map((label, index) => (
        <Button
          key={label}
          text={label}
          hierarchy={index ? btnFooterHierarchy : 'secondary-gray'}
          destructive={index === 1 && btnFooterDestructive}
          inSecondary={inSecondaryBtnFooter}
          onPress={() => {
            if (index) onOk?.()
            onClose()
          }}
          textStyle={isOne && commonStyle.heading_H2}
          style={{ flex: 1, borderWidth: 0 }}
        />
      ))}
    </SheetFooter>
  )
}
