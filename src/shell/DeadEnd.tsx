import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { settingApp } from '../kit/settingApp'
import { Text } from '../kit/Text'
import { commonStyle } from '../kit/tokens'
import { goBack } from '../navigation/navigate'
import { HeaderNewContent } from '../widgets/HeaderNewContent'

type DeadEndProps = { title?: string; isBorder?: boolean; picture: ReactNode; reason: string; children: ReactNode }

/** A page that can't show what somebody came for: why, and as `children` the way on. */
export const DeadEnd = ({ title, isBorder, picture, reason, children }: DeadEndProps) => (
  <View style={styles.page}>
    <HeaderNewContent navigation={{ goBack }} title={title} isBorder={isBorder} />
    <View style={styles.middle}>
      {picture}
      <Text style={styles.reason} text={reason} />
      <Text style={styles.text} color={settingApp.colorTextSecondary}>
        {children}
      </Text>
    </View>
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: settingApp.white },
  middle: { ...commonStyle.flexCenter, padding: 24, gap: 8 },
  reason: { marginTop: 16, fontSize: settingApp.txt_16, fontWeight: '600', textAlign: 'center' },
  text: { textAlign: 'center' },
})
