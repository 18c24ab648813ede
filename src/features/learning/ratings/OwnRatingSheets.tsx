import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'

type OwnRatingSheetsProps = {
  step?: string
  onStep: (step: 'confirm' | undefined) => void
  /** "môn học" or "giảng viên". */
  what: string
  name: string
  onEdit: () => void
  onRemove: () => unknown
}

/** What its author can do with a rating, and the question before it is deleted. */
export default function OwnRatingSheets({ step, onStep, what, name, onEdit, onRemove }: OwnRatingSheetsProps) {
  const close = () => onStep(undefined)
  return (
    <>
      <OptionSheet
        isOpen={step === 'actions'}
        onClose={close}
        options={[
          { title: 'Chỉnh sửa đánh giá', icon: 'edit', onPress: onEdit },
          { title: 'Xóa đánh giá', icon: 'trash', color: colors.red, onPress: () => onStep('confirm') },
        ]}
      />
      <ConfirmSheet
        isOpen={step === 'confirm'}
        onClose={close}
        title="Xoá đánh giá"
        text={
          <>
            Bạn có chắc chắn muốn xóa đánh giá {what} <Text preset="App/Body/14 - Semi Bold" text={name} />?
          </>
        }
        confirmText="Xoá đánh giá"
        cancelText="Đóng"
        isDestructive
        onConfirm={onRemove}
      />
    </>
  )
}
