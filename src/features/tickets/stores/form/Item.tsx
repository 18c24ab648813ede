import { View } from 'react-native'
import { type FieldPosition, FormField } from '@/kit/fields/FormField'
import { Input } from '@/kit/fields/Input'
import { PickField } from '@/kit/fields/PickField'
import { Skeleton } from '@/kit/states/Skeleton'
import { commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { TicketFormField } from '@/services/tasks/ticketSetting'
import { type FieldOption, isChoice, NOT_CHOSEN } from '../shared/answers'
import type { FormVariant } from './variants'

type ItemProps = {
  variant: FormVariant
  item: TicketFormField
  position: FieldPosition
  isRequired?: boolean
  /** What the earlier answers leave to choose from. */
  options: FieldOption[]
  value: string
  onAnswer: (option: FieldOption) => void
}

/** One field of the type's own form. Whatever is no choice is typed. */
export function Item({ variant, item, position, isRequired, options, value, onAnswer }: ItemProps) {
  const frame = { label: item.title, position, isRequired }
  if (!isChoice(item))
    return (
      <FormField {...frame}>
        <Input
          aria-label={item.title}
          multiline
          placeholder="Nhập nội dung"
          value={value}
          onChangeText={text => onAnswer({ value: text })}
          style={commonStyle.body_16_Regular}
        />
      </FormField>
    )
  const list = options.map(option => ({ ...option, label: option.label ?? option.value }))
  const itemCheck = list.find(option => option.value === value)
  const choose = () =>
    open(variant.profile.routes.choice, {
      title: item.title,
      list,
      itemCheck,
      description: variant.hasGuide ? item.description : undefined,
      // The same option again must not cost the answers that depend on it.
      onChoose: entry => entry.value !== value && onAnswer({ value: String(entry.value) }),
    })
  return <PickField {...frame} text={itemCheck?.label ?? value} placeholder={NOT_CHOSEN} onPress={choose} />
}

export const positionAt = (place: number, count: number): FieldPosition =>
  count === 1 ? 'single' : place === 0 ? 'first' : place === count - 1 ? 'last' : 'middle'

export const FieldPlaceholders = () => (
  <View role="progressbar" aria-label="Đang tải">
    <FormField contentStyle={{ gap: 10 }}>
      <Skeleton w={90} h={12} rounded={4} />
      <Skeleton w={200} h={16} rounded={4} />
    </FormField>
  </View>
)
