import { StyleSheet, View } from 'react-native'
import { Icon } from '../icons/Icon'
import { colors, commonStyle } from '../tokens'
import { Avatar, type AvatarProps } from './Avatar'

/** Older screens have no address as null or false. */
type Picture = string | false | null

type AvatarDefaultProps = Omit<AvatarProps, 'picture'> & {
  userInfo?: { name?: string; picture?: Picture } | null
  /** Without `userInfo`. */
  picture?: Picture
  /** The diameter, before `size`. */
  v?: number
  /** Shows that a press changes the picture. */
  editAvatar?: boolean
  /** The default drawing shows only until the picture has loaded. */
  isHideIconDefaultAvatar?: boolean
}

/** The picture of a person on older screens. New ones use the kit's `Avatar`. */
export function AvatarDefault({
  userInfo,
  picture,
  name,
  v,
  size,
  editAvatar,
  isHideIconDefaultAvatar,
  ...rest
}: AvatarDefaultProps) {
  const avatar = (
    <Avatar
      {...rest}
      picture={(userInfo ? userInfo.picture : picture) || ''}
      name={name || userInfo?.name}
      size={v || size}
    />
  )
  if (!editAvatar) return avatar
  return (
    <View style={styles.edited}>
      {avatar}
      <View style={styles.badge}>
        <Icon name="camera" size={12} color={colors.labels.secondary} />
      </View>
    </View>
  )
}
export { AvatarDefault as AvatarCustom }

const styles = StyleSheet.create({
  edited: { alignSelf: 'flex-start' },
  badge: {
    ...commonStyle.center,
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: colors.background.primary,
  },
})
