import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Screen } from '@/kit/page/Screen'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'

type DeadEndProps = { title?: string; picture: ReactNode; reason: string; children: ReactNode }

/** A page that can't show what somebody came for: why, and as `children` the way on. */
export const DeadEnd = ({ title, picture, reason, children }: DeadEndProps) => (
  <Screen title={title} isWhite>
    <View style={styles.middle}>
      {picture}
      <Text style={styles.reason} text={reason} />
      <Text style={styles.text} color={settingApp.colorTextSecondary}>
        {children}
      </Text>
    </View>
  </Screen>
)

const styles = StyleSheet.create({
  middle: { ...commonStyle.flexCenter, padding: 24, gap: 8 },
  reason: { marginTop: 16, fontSize: settingApp.txt_16, fontWeight: '600', textAlign: 'center' },
  text: { textAlign: 'center' },
})
