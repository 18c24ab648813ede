import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { Icon } from '../icons/Icon'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'
import { Avatar } from './Avatar'

type Person = { zeniId?: string; name?: string }

type AvatarGroupProps<Item extends Person> = {
  listAvatar?: Item[] | null
  getAvatar?: (zeniId: string) => string
  amountOfAvatar?: number
  size?: number
  fontSize?: number
  renderAvatar?: (item: Item) => ReactNode
  onPressAddButton?: () => void
  isHideAddButton?: boolean
  addButtonViewStyle?: StyleProp<ViewStyle>
  orgId?: unknown
}

/** Several people in a row, each a little over the one before, and how many more there are. */
export function AvatarGroup<Item extends Person>({
  listAvatar,
  getAvatar,
  amountOfAvatar = 5,
  size = 32,
  fontSize,
  renderAvatar,
  onPressAddButton,
  isHideAddButton,
  addButtonViewStyle,
}: AvatarGroupProps<Item>) {
  const people = listAvatar ?? []
  const more = people.length - amountOfAvatar
  const circle = { width: size, height: size, borderRadius: size / 2 }
  const overlap = { marginLeft: -size / 4 }
  return (
    <View style={commonStyle.rowCenter}>
      {people.slice(0, amountOfAvatar).map((item, index) => (
        <View key={item.zeniId ?? index} style={[styles.ring, { borderRadius: size }, index > 0 && overlap]}>
          {renderAvatar?.(item) ?? (
            <Avatar
              picture={item.zeniId && getAvatar?.(item.zeniId)}
              name={item.name}
              size={size}
              fontSize={fontSize}
            />
          )}
        </View>
      ))}
      {more > 0 && (
        <View style={[styles.ring, styles.more, { borderRadius: size, minWidth: size + 4, height: size + 4 }, overlap]}>
          <Text preset="App/Caption/12 - Semi Bold" color={colors.labels.secondary} text={`+${more}`} />
        </View>
      )}
      {!isHideAddButton && onPressAddButton && (
        <Pressable aria-label="Thêm người" onPress={onPressAddButton} style={[styles.add, circle, addButtonViewStyle]}>
          <Icon name="plus" size={size / 2} color={colors.labels.secondary} />
        </Pressable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  ring: { borderWidth: 2, borderColor: colors.baseWhite },
  more: { ...commonStyle.center, backgroundColor: colors.gray20, paddingHorizontal: 6 },
  add: { ...commonStyle.center, marginLeft: 8, borderWidth: 1, borderColor: colors.gray40, borderStyle: 'dashed' },
})
