import type { ReactNode, Ref } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { Button } from '../buttons/Button'
import type { IconName } from '../icons/Icon'
import { SearchBox } from '../lists/SearchBox'
import { BarButton, TopBar } from '../page/TopBar'
import { Sheet } from '../sheets/Sheet'
import { SheetFooter } from '../sheets/SheetFooter'
import { type SheetHandle, useSheetHandle } from '../sheets/useSheetHandle'
import { Text } from '../text/Text'
import { colors, commonStyle, dimensions } from '../tokens'
import { type ItemLook, SelectionRow } from './SelectionRow'
import { idOf, type SelectItem } from './selectItem'

export type SelectionsProps<Item> = ItemLook<Item> & {
  multiple?: boolean
  /** A press only marks an item; closing the sheet takes it. */
  preventQuickSelect?: boolean
  /** Closing the sheet throws away what was marked. */
  isBackAction?: boolean
  labelString?: string
  hideTitle?: boolean
  iconLeftAction?: IconName
  iconRightAction?: IconName
  onRightAction?: () => void
  iconTitleColor?: string
  enableSearch?: boolean
  placeholderSearch?: string
  /** With `multiple`: the first one empties the list, the others take it. */
  buttonLabels?: string[]
  onPressOk?: () => void
  hideFooter?: boolean
  renderFooter?: () => ReactNode
  renderEmpty?: (isSearching: boolean) => ReactNode
  preventTouchOver?: boolean
}

type WorkProps<Item> = {
  ref?: Ref<SheetHandle>
  /** The items that the search leaves. */
  data: Item[]
  selected?: Item[]
  /** What is marked while the sheet is open. */
  selectedTemps?: Item[]
  isChangedValue?: boolean
  searchText?: string
  onSearch?: (text: string) => void
  onSelectItems: (item: Item) => void
  onCloseBS?: () => void
  onResetSelected?: (items?: Item[]) => void
}

/** The sheet of `Select`. New screens choose with `ChoiceSheet`. */
export function Selections<Item extends SelectItem>(props: SelectionsProps<Item> & WorkProps<Item>) {
  const { ref, data, selected, selectedTemps = [], searchText = '', multiple, onSelectItems } = props
  const { hide, sheet } = useSheetHandle(ref, {})
  const close = () => {
    hide()
    if (props.isBackAction) props.onResetSelected?.(selected)
    else if (multiple || props.preventQuickSelect) props.onCloseBS?.()
  }
  const marked = new Set(selectedTemps.map(idOf))
  return (
    <Sheet
      {...sheet}
      onClose={close}
      {...(props.preventTouchOver && { onPressOutside: () => {} })}
      label={props.labelString}
      title={!props.hideTitle && <Title {...props} onClose={close} />}
      height={props.enableSearch ? dimensions.windowHeight * 0.85 : undefined}
    >
      {props.enableSearch && (
        <SearchBox value={searchText} onSearch={text => props.onSearch?.(text)} placeholder={props.placeholderSearch} />
      )}
      <FlatList
        data={data}
        keyExtractor={idOf}
        renderItem={({ item, index }) => (
          <SelectionRow
            look={props}
            item={item}
            index={index}
            isLast={index === data.length - 1}
            isChosen={marked.has(idOf(item))}
            isMultiple={multiple}
            onPress={() => onSelectItems(item)}
          />
        )}
        ListEmptyComponent={
          <View>{props.renderEmpty ? props.renderEmpty(!!searchText) : <Empty isSearching={!!searchText} />}</View>
        }
        initialNumToRender={20}
        showsVerticalScrollIndicator={false}
        bounces={false}
        keyboardShouldPersistTaps="handled"
      />
      <Footer {...props} onHide={hide} />
    </Sheet>
  )
}

type TitleProps = Pick<
  SelectionsProps<never>,
  'labelString' | 'iconLeftAction' | 'iconRightAction' | 'onRightAction' | 'iconTitleColor'
>

const Title = ({
  labelString,
  iconLeftAction = 'x_close',
  iconRightAction,
  onRightAction,
  iconTitleColor,
  onClose,
}: TitleProps & { onClose: () => void }) => {
  const look = { size: 32, color: iconTitleColor }
  return (
    <TopBar
      side={32}
      left={<BarButton {...look} icon={iconLeftAction} aria-label="Đóng" onPress={onClose} />}
      title={<Text role="heading" preset="App/Heading/H2" style={styles.title} text={labelString} />}
      right={
        iconRightAction && (
          <BarButton {...look} icon={iconRightAction} aria-label="Thêm" onPress={() => onRightAction?.()} />
        )
      }
      style={styles.bar}
    />
  )
}

const Empty = ({ isSearching }: { isSearching: boolean }) => (
  <View style={styles.empty}>
    {isSearching ? (
      <>
        <Text preset="App/Heading/H2" text="Không tìm thấy" />
        <Text preset="App/Caption/12 - Regular" text="Thử lại từ khoá khác nhé" />
      </>
    ) : (
      <Text text="Không có dữ liệu" />
    )}
  </View>
)

function Footer<Item>(props: SelectionsProps<Item> & WorkProps<Item> & { onHide: () => void }) {
  if (!props.multiple || !props.buttonLabels?.length) {
    return props.hideFooter ? <View style={styles.blank} /> : props.renderFooter?.()
  }
  const confirm = () => {
    props.onCloseBS?.()
    props.onHide()
    props.onPressOk?.()
  }
  return (
    <SheetFooter>
      {props.buttonLabels.map((label, index) => (
        <Button
          key={label}
          text={label}
          hierarchy={index ? 'primary' : 'secondary-gray'}
          disabled={index === 1 && !props.isChangedValue}
          onPress={index ? confirm : () => props.onResetSelected?.()}
          style={styles.button}
        />
      ))}
    </SheetFooter>
  )
}

const styles = StyleSheet.create({
  bar: { minHeight: 32, gap: 16, paddingTop: 12, paddingBottom: 16, paddingHorizontal: 16 },
  title: { textAlign: 'center' },
  empty: {
    ...commonStyle.center,
    minHeight: dimensions.windowHeight / 2,
    backgroundColor: colors.background.primary,
  },
  blank: { height: 46 },
  button: { flex: 1 },
})
