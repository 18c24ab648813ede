import { type ReactNode, useRef, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { misuse } from '@/core/misuse'
import { type FieldPosition, FormField } from '@/kit/fields/FormField'
import { Selections, type SelectionsProps } from '@/kit/fields/Selections'
import { idOf, recordOf, type SelectItem, textOf } from '@/kit/fields/selectItem'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Avatar } from '@/kit/people/Avatar'
import type { SheetHandle } from '@/kit/sheets/useSheetHandle'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useChoice } from './useChoice'

type SelectProps<Item> = SelectionsProps<Item> & {
  data?: Item[]
  selected?: Item[]
  onChange?: (items: Item[]) => void
  placeholder?: string
  label?: ReactNode
  focusing?: boolean
  error?: ReactNode
  disable?: boolean
  position?: FieldPosition
  icon?: IconName
  iconSize?: number
  /** The most chips that show; the rest is counted in one more. */
  numberOfRender?: number
  containerStyle?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
  valueStyle?: StyleProp<ViewStyle>
}

/** A field whose sheet offers one item or several. Its own properties reach the sheet as well. New screens take `ChoiceField`. */
export function Select<Item extends SelectItem>(props: SelectProps<Item>) {
  const { data, selected = [], multiple, preventQuickSelect, onChange, disable, icon = 'select' } = props
  const sheet = useRef<SheetHandle>(null)
  const [searchText, setSearchText] = useState('')
  const choice = useChoice({ selected: multiple ? selected : selected.slice(0, 1), idOf, onChange })
  if (!multiple && selected.length > 1) {
    misuse('More than 1 item selected in single select mode. Check "selected" props.')
  }
  if (data && !Array.isArray(data)) misuse('Data must be an array')

  const open = () => (data ? sheet.current?.onShow() : misuse('No data to select'))
  const press = (item: Item) => {
    if (multiple) choice.toggle(item)
    else if (preventQuickSelect) choice.mark([item])
    else {
      sheet.current?.onHide()
      choice.take([item])
    }
  }
  const wanted = searchText.toLowerCase()
  return (
    <>
      <FormField
        position={props.position}
        label={props.label}
        isFocused={props.focusing}
        error={props.error}
        disabled={disable}
        onPress={open}
        style={props.containerStyle}
        contentStyle={[styles.field, props.contentStyle]}
      >
        <View style={styles.line}>
          <View style={[styles.value, props.valueStyle]}>
            <Value {...props} chosen={choice.chosen} />
          </View>
          <Icon name={icon} size={props.iconSize || undefined} />
        </View>
      </FormField>
      <Selections
        {...props}
        labelString={props.labelString ?? (typeof props.label === 'string' ? props.label : undefined)}
        ref={sheet}
        data={Array.isArray(data) ? data.filter(item => textOf(item).toLowerCase().includes(wanted)) : []}
        selected={choice.chosen}
        selectedTemps={choice.marked}
        isChangedValue={choice.isChanged}
        searchText={searchText}
        onSearch={setSearchText}
        onSelectItems={press}
        onCloseBS={() => choice.takeLater(choice.marked)}
        onResetSelected={(items = []) => choice.mark(items)}
      />
    </>
  )
}

type ValueProps<Item> = Pick<
  SelectProps<Item>,
  'placeholder' | 'multiple' | 'isEmployee' | 'getAvatar' | 'numberOfRender'
> & { chosen: Item[] }

function Value<Item extends SelectItem>({
  chosen,
  placeholder = '',
  multiple,
  isEmployee,
  getAvatar,
  numberOfRender: most = 0,
}: ValueProps<Item>) {
  const [first] = chosen
  if (!first) return <Text color={colors.labels.disabled} text={placeholder} />
  if (isEmployee) {
    const { zeniId, fullName } = recordOf(first)
    return (
      <>
        <Avatar size={32} picture={zeniId ? getAvatar?.(zeniId, 'small') : ''} name={fullName} />
        <Text color={colors.labels.primary} text={fullName} />
      </>
    )
  }
  if (!multiple) return <Text color={colors.labels.primary} text={textOf(first)} />
  const shown = most > 0 ? chosen.slice(0, most) : chosen
  const left = chosen.length - shown.length
  return [...shown.map(textOf), ...(left ? [`+${left}`] : [])].map((text, index) => (
    <View key={index} style={styles.chip}>
      <Text color={colors.labels.primary} text={text} />
    </View>
  ))
}

const styles = StyleSheet.create({
  field: { paddingVertical: 8 },
  line: { ...commonStyle.rowCenter, gap: 5 },
  value: { ...commonStyle.rowCenter, flex: 1, flexWrap: 'wrap', gap: 8 },
  chip: {
    ...commonStyle.center,
    minHeight: 32,
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.gray30,
    borderRadius: 999,
  },
})
