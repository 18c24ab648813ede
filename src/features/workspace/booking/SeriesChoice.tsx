import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { colors } from '@/kit/tokens'

type SeriesChoiceProps = {
  isOpen: boolean
  onClose: () => void
  title: string
  /** "Thứ 3, 04/03" */
  day: string
  isDestructive?: boolean
  /** It can't be done to the one date alone. */
  isForAll?: boolean
  /** "Hàng tuần vào Thứ 3": the date doesn't follow it, and what it has is no pattern for those that do. */
  strayedFrom?: string
  /** What all dates will have. */
  forAll?: string
  onChoose: (onlySelectingDate: boolean) => void
}

/** What is done to one date of a repeated booking may go for all of them. */
export function SeriesChoice(props: SeriesChoiceProps) {
  const { day, isDestructive, isForAll, strayedFrom, forAll, onChoose, ...sheet } = props
  const color = isDestructive ? colors.labels.negative : undefined
  return (
    <OptionSheet
      {...sheet}
      cancelText="Hủy"
      options={[
        !isForAll && {
          title: `Chỉ ${day}`,
          text: strayedFrom && `Ngày này nằm ngoài lịch “${strayedFrom}”. Để đổi cả lịch, hãy mở một ngày khác.`,
          icon: 'calendar',
          color,
          onPress: () => onChoose(true),
        },
        (isForAll || !strayedFrom) && {
          title: 'Tất cả các ngày lặp lại',
          text: forAll,
          icon: 'repeat',
          color,
          onPress: () => onChoose(false),
        },
      ]}
    />
  )
}
