import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { ForumGroup } from '@/services/ic/group'
import { checkType, GroupPicture } from '../shared/groupVocabulary'

export const Privacy = ({ group }: { group: ForumGroup }) => (
  <Text style={styles.privacy} text={checkType(group.type)} />
)

export const Counts = ({ group: { countMember, totalThread } }: { group: ForumGroup }) => (
  <Text numberOfLines={1} style={styles.counts}>
    <Text style={styles.count}>{countMember ?? 0}</Text>
    {' thành viên  •  '}
    <Text style={styles.count}>{totalThread ?? 0}</Text>
    {' chủ đề'}
  </Text>
)

/** A group at the top of a page. */
export const GroupHead = ({ group }: { group: ForumGroup }) => (
  <View style={styles.head}>
    <GroupPicture group={group} size={70} />
    <Text preset="App/Heading/H3" style={styles.name} text={group.name} />
    <Counts group={group} />
  </View>
)

const styles = StyleSheet.create({
  privacy: { ...commonStyle.caption_12_Emphasized, color: colors.text.accent },
  counts: { ...commonStyle.caption_12_Regular, color: colors.text.tertiary },
  count: { ...commonStyle.caption_12_Emphasized, color: colors.text.primary },
  head: { alignItems: 'center', gap: 4, padding: 16 },
  name: { marginTop: 8, textAlign: 'center' },
})
