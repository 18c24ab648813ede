import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { FormField } from '@/kit/fields/FormField'
import { Labelled } from '@/kit/icons/Labelled'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { getAvatarByEmployeeId } from '@/services/avatars'
import type { Follower } from './leaveRecord'

const mostShown = 5

export const FollowerStrip = ({
  followers,
  onChange,
}: {
  followers: Follower[]
  onChange: (list: Follower[]) => void
}) => (
  <FormField position="last" label="Người theo dõi">
    <View style={styles.strip}>
      {!!followers.length && (
        <Labelled aria-label={followers.map(({ fullName }) => fullName).join(', ')} style={commonStyle.rowCenter}>
          {followers.slice(0, mostShown).map(({ id, fullName }, index) => (
            <Avatar
              key={id}
              size={34}
              name={fullName}
              picture={getAvatarByEmployeeId(id)}
              style={index > 0 && styles.over}
            />
          ))}
          {followers.length > mostShown && (
            <View style={[styles.more, styles.over]}>
              <Text color={colors.blue} style={styles.count} text={`+${followers.length - mostShown}`} />
            </View>
          )}
        </Labelled>
      )}
      <Pressable
        aria-label="Thêm người theo dõi"
        onPress={() => open('AddUserFollowLeaves', { listUserParams: [...followers], onChange })}
      >
        <SvgCP.icon_add_follower width={34} height={34} />
      </Pressable>
    </View>
  </FormField>
)

const styles = StyleSheet.create({
  strip: { ...commonStyle.rowCenter, gap: 8, paddingTop: 4 },
  over: { marginLeft: -5 },
  more: { ...commonStyle.center, width: 34, height: 34, borderRadius: 17, backgroundColor: colors.blue10 },
  count: { fontWeight: '600' },
})
