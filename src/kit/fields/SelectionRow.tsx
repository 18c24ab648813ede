import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { Icon } from '../icons/Icon'
import { Tag } from '../labels/Tag'
import { Avatar } from '../people/Avatar'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'
import { type GetAvatar, recordOf, type SelectItem, textOf } from './selectItem'

/** How a list draws its items. */
export type ItemLook<Item> = {
  /** With avatar and job title. */
  isEmployee?: boolean
  getAvatar?: GetAvatar
  type?: 'tag'
  renderCustomItem?: (item: Item, index: number, isChosen: boolean) => ReactNode
  /** Under the name. */
  renderSubText?: (item: Item) => ReactNode
}

type SelectionRowProps<Item> = {
  look: ItemLook<Item>
  item: Item
  index: number
  isLast: boolean
  isChosen: boolean
  isMultiple?: boolean
  onPress: () => void
}

/** One item of `Selections`, with a check mark while it is chosen. */
export function SelectionRow<Item extends SelectItem>(props: SelectionRowProps<Item>) {
  const { look, item, index, isLast, isChosen, isMultiple, onPress } = props
  const isPlain = !look.isEmployee && !look.renderCustomItem && look.type !== 'tag'
  const isLined = look.type === 'tag' && !isLast
  const isFirst = index === 0
  const ends = [
    commonStyle.getExtendRadiusStyle(isFirst, isLast),
    look.type !== 'tag' && (isFirst ? { paddingTop: 8 } : isLast && { paddingBottom: 8 }),
  ]
  const check = isChosen && <Icon name="check" size={20} color={colors.labels.accent} />
  return (
    <Pressable
      role={isMultiple ? 'checkbox' : 'radio'}
      aria-checked={isChosen}
      onPress={onPress}
      style={look.isEmployee ? styles.employee : [styles.row, isPlain && styles.plain, isLined && styles.lined, ends]}
    >
      {isPlain ? (
        <PlainItem {...props} check={check} />
      ) : (
        <>
          <View style={styles.content}>
            {look.isEmployee ? (
              <Employee item={item} getAvatar={look.getAvatar} />
            ) : look.renderCustomItem ? (
              look.renderCustomItem(item, index, isChosen)
            ) : (
              <TagItem item={item} />
            )}
          </View>
          {check}
        </>
      )}
    </Pressable>
  )
}

function PlainItem<Item extends SelectItem>({
  look,
  item,
  isLast,
  isChosen,
  check,
}: SelectionRowProps<Item> & { check: ReactNode }) {
  const { icon, iconColor = colors.labels.tertiary, textStyle } = recordOf(item)
  return (
    <>
      {icon && <Icon name={icon} size={24} color={iconColor} />}
      <View style={[styles.text, !isLast && styles.line]}>
        <View style={styles.content}>
          <Text
            preset={isChosen ? 'App/Body/14 - Semi Bold' : 'App/Body/14 - Regular'}
            color={isChosen ? colors.labels.accent : colors.labels.primary}
            style={textStyle}
            text={textOf(item)}
          />
          {look.renderSubText?.(item)}
        </View>
        {check}
      </View>
    </>
  )
}

function Employee({ item, getAvatar }: { item: SelectItem; getAvatar?: GetAvatar }) {
  const { zeniId, fullName, mainPosition } = recordOf(item)
  return (
    <View style={styles.person}>
      <Avatar picture={zeniId ? getAvatar?.(zeniId, 'small') : ''} name={fullName} />
      <View style={styles.content}>
        <Text color={colors.labels.primary} text={fullName} />
        <Text
          preset="App/Caption/12 - Regular"
          color={colors.labels.tertiary}
          text={mainPosition ? mainPosition.jobtitleName : 'Chưa có chức vụ'}
        />
      </View>
    </View>
  )
}

function TagItem({ item }: { item: SelectItem }) {
  const { style, textStyle, color } = recordOf(item)
  return (
    <View style={styles.tag}>
      <Tag type="custom" style={style} textStyle={textStyle} color={color} text={textOf(item)} splitText={false} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, paddingHorizontal: 16, minHeight: 48, backgroundColor: colors.background.primary },
  plain: { gap: 14, paddingVertical: 4, paddingRight: 0 },
  employee: { ...commonStyle.rowCenter, paddingVertical: 16, paddingHorizontal: 16 },
  content: { flex: 1 },
  text: {
    ...commonStyle.rowCenter,
    flex: 1,
    paddingRight: 16,
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderBottomColor: 'transparent',
  },
  line: { borderBottomColor: colors.separator.opaque },
  lined: { borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  person: { ...commonStyle.rowCenter, gap: 8 },
  tag: { alignSelf: 'flex-start' },
})
