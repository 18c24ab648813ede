/*
 * Offers a list of which one row may carry a check mark, and hands over the row that is tapped.
 * The list and its kind are held in state together, and the kind settles which field tells rows
 * apart, how high the sheet is and where it can be pulled. The mark itself follows `itemChosen`,
 * which the caller keeps up to date.
 */
import { type ReactNode, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { SwipeSheet } from './SwipeSheet'
import { checkListHeight } from './sheetHeights'

type Key = { id?: string | number; type?: string | number }
type Item = Key & { name: string; icon?: ReactNode }

type ModalSwipeCheckProps<Row extends Item> = {
  visible?: boolean
  listData?: Row[]
  /** Shifts are told apart by `id`, everything else by `type`. */
  typeModal?: string
  /**
   * Only the field that the list's kind calls for is read, so the other one may be missing.
   */
  itemChosen?: Key | null
  titleModal?: string
  heightTitle?: number
  /** "Bỏ chọn" stands beside the title while something is chosen. */
  isCancelCheck?: boolean
  isIcon?: boolean
  /** Null when the choice is taken back. */
  handleChoose: (item: Row | null) => void
  close: () => void
}

export function ModalSwipeCheck<Row extends Item>({
  visible = false,
  listData,
  typeModal,
  itemChosen,
  titleModal,
  heightTitle = 48,
  isCancelCheck,
  isIcon,
  handleChoose,
  close,
}: ModalSwipeCheckProps<Row>) {
  // A list that is missing for a while leaves the last one in place, and with it its kind.
  const [held, setHeld] = useState({ items: listData, kind: typeModal })
  // Setting state while rendering makes React start over before it draws the children, so no
  // outdated rows appear. Lists are compared by identity; the second pass finds them equal and the
  // loop ends, even if the caller builds a new array each time. An empty array is a list too and
  // replaces the held one.
  if (listData && listData !== held.items) setHeld({ items: listData, kind: typeModal ?? held.kind })
  const items = held.items ?? []
  const isShift = held.kind === 'shift'
  const key = isShift ? 'id' : 'type'

  // Rows and "Bỏ chọn" both end here. The choice goes out before the request to close, and tapping
  // the checked row hands it over again instead of clearing it.
  const choose = (item: Row | null) => {
    handleChoose(item)
    close()
  }
  return (
    <SwipeSheet
      isOpen={visible}
      onClose={close}
      label={titleModal}
      height={checkListHeight(items.length, isShift)}
      pull={isShift ? 'top' : 'anywhere'}
      title={
        <View style={[styles.heading, { height: heightTitle }]}>
          <Text role="heading" style={styles.title} text={titleModal} />
          {isCancelCheck && itemChosen && (
            <Pressable onPress={() => choose(null)} style={styles.clear}>
              <Text color={settingApp.blue500} text="Bỏ chọn" />
            </Pressable>
          )}
        </View>
      }
    >
      <ScrollView contentContainerStyle={styles.list}>
        {items.map((item, index) => {
          const chosen = itemChosen?.[key]
          // Compared as text, so a chosen type "2" marks the row of type 2. Without the check for
          // undefined, a choice lacking this field would match rows that lack it as well, both
          // reading "undefined".
          const isChosen = chosen !== undefined && String(item[key]) === String(chosen)
          return (
            <Pressable key={index} role="radio" aria-checked={isChosen} onPress={() => choose(item)} style={styles.row}>
              {!isShift && isIcon && item.icon}
              <Text style={styles.name} text={item.name} />
              {isChosen && Svg_v2.icon_check_blue()}
            </Pressable>
          )
        })}
        {isShift && items.length > 10 && <View style={{ height: 350 }} />}
        <View style={{ height: 80 }} />
      </ScrollView>
    </SwipeSheet>
  )
}

const fontSize = settingApp.isTablet ? 20 : settingApp.txt_16
const styles = StyleSheet.create({
  heading: { ...commonStyle.center, marginTop: 14, marginBottom: 6 },
  title: { fontSize, fontWeight: '500', color: settingApp.colorTextPrimary },
  clear: { ...commonStyle.center, position: 'absolute', right: 16, height: 48 },
  list: { alignItems: 'center' },
  row: { ...commonStyle.rowCenter, width: settingApp.width_30, minHeight: settingApp.isTablet ? 70 : 48, gap: 8 },
  name: { flex: 1, maxWidth: settingApp.width_30 - 30, fontSize, color: settingApp.colorTextPrimary },
})
