import { StyleSheet } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Labelled } from '@/kit/icons/Labelled'
import { Avatar } from '@/kit/people/Avatar'
import { AvatarGroup } from '@/kit/people/AvatarGroup'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { getAvatar } from '@/services/avatars'
import { useColleague } from '@/services/hr/useColleague'

const size = 36

const Face = ({ zeniId }: { zeniId: string }) => (
  <Avatar size={size} name={useColleague(zeniId)?.fullName} picture={getAvatar(zeniId, 'small')} />
)

type FollowerFacesProps = { followers: number[]; canAdd?: boolean; onPress?: () => void }

/** The first five followers and the number of the others: the body of a block, which opens the `FollowersSheet`. */
export const FollowerFaces = ({ followers, canAdd, onPress }: FollowerFacesProps) => (
  <Pressable disabled={!onPress} onPress={onPress} style={styles.row}>
    {followers.length ? (
      <Labelled aria-label={`${followers.length} người theo dõi`}>
        <AvatarGroup
          size={size}
          listAvatar={followers.map(id => ({ zeniId: String(id) }))}
          renderAvatar={({ zeniId }) => <Face zeniId={zeniId} />}
        />
      </Labelled>
    ) : (
      <Text color={colors.text.tertiary} text="Hiện chưa có người theo dõi" />
    )}
    {canAdd && <Text color={colors.text.accent} style={styles.add} text="+ Thêm người" />}
  </Pressable>
)

const styles = StyleSheet.create({
  row: { ...commonStyle.flexRowCenterBetween, flexWrap: 'wrap', gap: 8 },
  add: { fontWeight: '500' },
})
