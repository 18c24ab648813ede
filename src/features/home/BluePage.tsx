import { useNavigationState, useRoute } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { LightBar } from '@/kit/page/LightBar'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { TabFrame } from './TabFrame'

/** The blue behind the white cards of the home screen and of the menu. Its title is for screen readers only. */
export function BluePage({ title, children }: { title: string; children: ReactNode }) {
  const { key } = useRoute()
  // A sheet over it leaves the letters as they are, another tab doesn't.
  const isChosen = useNavigationState(({ index, routes }) => routes[index]?.key === key)
  return (
    <TabFrame style={styles.page}>
      {isChosen && <LightBar />}
      <Text role="heading" level={1} color="transparent" style={styles.title} text={title} />
      {children}
    </TabFrame>
  )
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    backgroundColor: settingApp.color,
    backgroundImage: `linear-gradient(${settingApp.color}, ${settingApp.backgroundHeader})`,
  },
  title: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
})
