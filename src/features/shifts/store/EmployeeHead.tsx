import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { showPerson } from '@/kit/people/PersonRow'
import { Text } from '@/kit/text/Text'
import { RULE_COLOR } from '@/kit/timeGrid/geometry'
import { colors } from '@/kit/tokens'
import { givenName, type PageColumn } from './storePages'

/** Who a column belongs to. A press shows their card. */
export function EmployeeHead({ user, hours }: Pick<PageColumn, 'user'> & { hours?: string }) {
  if (!user) return <View style={styles.head} />
  return (
    <Pressable disabled={!user.zeni_Id} onPress={() => showPerson(user.zeni_Id)} style={styles.head}>
      <Text preset="App/Body/14 - Semi Bold" numberOfLines={1} style={styles.line} text={givenName(user.userName)} />
      <Text
        preset="App/Caption/10 - Regular"
        color={colors.text.tertiary}
        numberOfLines={2}
        style={[styles.line, styles.title]}
        text={user.jobtitleName}
      />
      {hours && <Text preset="App/Caption/12 - Semi Bold" color={colors.blue} style={styles.line} text={hours} />}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  head: { flex: 1, paddingVertical: 6, paddingHorizontal: 2, borderLeftWidth: 1, borderLeftColor: RULE_COLOR },
  title: { flexGrow: 1 },
  line: { textAlign: 'center' },
})
