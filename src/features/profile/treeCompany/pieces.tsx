/*
 * Draws the small parts for choosing people and units: the picture of a node, a tile for a recent
 * item, a placeholder while a list loads and the button that confirms. None of them holds state:
 * what is chosen, how many there are and what a press does come in as props. The tile reuses the
 * picture, which is memoised, so a tile whose `isChosen` flips needn't draw it again while `item`
 * is the same object.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Avatar } from '@/kit/people/Avatar'
import { Skeleton } from '@/kit/states/Skeleton'
import { getSuffixEntity, type TypeTreeCompany } from '@/kit/structure/chooser'
import { getColorIcon, getIconNode, getIconSearchItem } from '@/kit/structure/icons'
import { isEmployee } from '@/kit/structure/sameNode'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { getAvatar } from '@/services/avatars'
import {
  type EntityType,
  ESearchEntityType,
  ECompanyStructureType as EType,
  type StructureNode,
} from '@/services/hr/structure'

/** A person's picture, or a unit's icon in its own colour. `entityType` is for a record without a node kind. */
export const ItemAvatar = memo(({ item, entityType }: { item: StructureNode; entityType?: EntityType }) => {
  // Either sign of a person is enough, because a search record may carry no node kind and is then
  // told by `entityType`.
  if (isEmployee(item) || entityType === ESearchEntityType.User) {
    return <Avatar size={34} picture={getAvatar(item.zeniId, 'small')} name={item.name} style={styles.person} />
  }
  // The colour follows the id, not the kind. Below, a location is tested first for its own marker,
  // then any other node kind, and `entityType` decides only when `nodeType` is empty.
  const color = getColorIcon(item.id)
  return (
    <View style={styles.circle}>
      {item.nodeType === EType.LOCATION ? (
        <Icon name="marker_pin" size={22} color={color} />
      ) : item.nodeType ? (
        getIconNode(item.nodeType, item.type, color, 22)
      ) : (
        getIconSearchItem(entityType, item.type, color, 22)
      )}
    </View>
  )
})

type ItemRecentProps = { item: StructureNode; isChosen: boolean; onPress?: () => void }

/**
 * Without `onPress` the tile is still shown, but disabled. The badge lies over the picture: `top`
 * 24 plus its height of 16 ends at 40, the lower edge of the picture.
 */
export const ItemRecent = ({ item, isChosen, onPress }: ItemRecentProps) => (
  <Pressable role="checkbox" aria-checked={isChosen} disabled={!onPress} onPress={onPress} style={styles.tile}>
    <ItemAvatar item={item} />
    <Text preset="App/Caption/10 - Regular" numberOfLines={2} style={styles.tileName} text={item.name} />
    {isChosen && <Icon name="check" size={12} color={colors.baseWhite} containerStyle={styles.badge} />}
  </Pressable>
)

const ItemLoading = ({ isLast }: { isLast: boolean }) => (
  <View style={[styles.loading, !isLast && styles.line]}>
    <Skeleton w={40} h={40} rounded={20} />
    <View style={styles.bars}>
      <Skeleton w={132} h={8} rounded={4} />
      <Skeleton w={247} h={8} rounded={4} />
    </View>
  </View>
)

/**
 * The number compared with `row` must stay the last one in the list, or the separator under the
 * final row comes back.
 */
export const LoadingCard = () => (
  <View aria-busy aria-label="Đang tải" style={styles.card}>
    {[1, 2, 3, 4, 5].map(row => (
      <ItemLoading key={row} isLast={row === 5} />
    ))}
  </View>
)

/**
 * `type` and `count` only make the label, so a count of 0 is written out too. `disabled` and
 * `onPress` pass through to the button.
 */
type ButtonBottomProps = { type?: TypeTreeCompany; count: number; disabled?: boolean; onPress: () => void }

/** For the `footer` of a screen. */
export const ButtonBottom = ({ type, count, ...rest }: ButtonBottomProps) => (
  <Button {...rest} size="48" text={`Chọn ${count} ${getSuffixEntity(type)}`} style={styles.wide} />
)

/**
 * A person's picture of 34 with a margin of 3 on both sides takes 40, as wide as a unit's circle,
 * so names beside or under them line up.
 */
const styles = StyleSheet.create({
  person: { margin: 3 },
  circle: { ...commonStyle.center, width: 40, height: 40, borderRadius: 20, backgroundColor: colors.gray20 },
  tile: { width: dimensions.scale(48), minHeight: dimensions.scale(68), alignItems: 'center', gap: 2 },
  tileName: { textAlign: 'center', alignSelf: 'stretch' },
  badge: {
    ...commonStyle.center,
    position: 'absolute',
    top: 24,
    right: 3,
    width: 16,
    height: 16,
    borderRadius: 8,
    backgroundColor: colors.blue,
  },
  card: { ...commonStyle.getExtendRadiusStyle(true, true), margin: 16, backgroundColor: colors.background.primary },
  loading: { ...commonStyle.rowCenter, height: 72, gap: 12, marginLeft: 16, overflow: 'hidden' },
  line: { borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  bars: { gap: 12 },
  wide: { flex: 1 },
})
