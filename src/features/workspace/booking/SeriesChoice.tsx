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
  /** What all dates will have. */
  forAll?: string
  onChoose: (onlySelectingDate: boolean) => void
}

/** What is done to one date of a repeated booking may go for all of them. */
export function SeriesChoice({ day, isDestructive, isForAll, forAll, onChoose, ...sheet }: SeriesChoiceProps) {
  const color = isDestructive ? colors.labels.negative : undefined
  return (
    <OptionSheet
      {...sheet}
      cancelText="Hủy"
      options={[
        !isForAll && { title: `Chỉ ${day}`, icon: 'calendar', color, onPress: () => onChoose(true) },
        {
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
