import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { badgeOf, type StatusTable } from './statuses'

/** The badge of a status. */
export function checkStatus(code: number | undefined, table?: StatusTable) {
  const { text, color } = badgeOf(code, table)
  return (
    <View style={[styles.badge, { backgroundColor: color }]}>
      <Text preset="App/Body/14 - Semi Bold" color={colors.baseWhite} numberOfLines={1} text={text} />
    </View>
  )
}

const styles = StyleSheet.create({
  badge: {
    minWidth: 60,
    minHeight: 25,
    paddingHorizontal: 5,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
