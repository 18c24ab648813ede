import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'

type FlagProps = { text: string; color: string; background: string; icon?: ReactElement }

export const Flag = ({ text, color, background, icon }: FlagProps) => (
  <View style={[styles.flag, { backgroundColor: background }]}>
    {icon}
    <Text preset="App/Caption/12 - Regular" color={color} style={styles.shrinking} text={text} />
  </View>
)

const styles = StyleSheet.create({
  flag: {
    ...commonStyle.rowCenter,
    gap: 4,
    maxWidth: '100%',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 6,
  },
  shrinking: { flexShrink: 1 },
})
