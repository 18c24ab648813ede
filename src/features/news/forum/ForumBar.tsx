import { StyleSheet, View } from 'react-native'
import { useKeyboard } from '@/core/device/screen/useKeyboard'
import { Pressable } from '@/kit/buttons/Pressable'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { Footer } from '@/kit/page/Footer'
import type { Tab, TopTabsProps } from '@/kit/page/TopTabs'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import type { ForumTab } from './feature'

export const forumTabs: Tab<ForumTab>[] = [
  { key: 'TopicTab', title: 'Chủ đề' },
  { key: 'GroupTab', title: 'Nhóm' },
  { key: 'Rating', title: 'Xếp hạng' },
]

const icons = { TopicTab: SvgCP.topicIcon, GroupTab: SvgCP.groupIcon, Rating: SvgCP.icon_Start }

/** The forum's tabs, at the bottom. They make way for the keyboard. */
export function ForumBar({ tabs, value, onChange }: TopTabsProps<ForumTab>) {
  const { bottom } = useInsets()
  const { keyboardShown } = useKeyboard()
  if (keyboardShown) return null
  return (
    <Footer role="navigation" style={[styles.bar, { paddingBottom: settingApp.isIPhoneX ? 20 : bottom }]}>
      <View role="tablist" style={commonStyle.rowCenter}>
        {tabs.map(({ key, title }) => {
          const Icon = icons[key]
          const focused = key === value
          return (
            <Pressable key={key} role="tab" aria-selected={focused} onPress={() => onChange(key)} style={styles.tab}>
              <Icon focused={focused} />
              <Text
                preset="App/Caption/12 - Semi Bold"
                color={focused ? '#0A1F44' : colors.text.disabled}
                text={title}
              />
            </Pressable>
          )
        })}
      </View>
    </Footer>
  )
}

const styles = StyleSheet.create({
  bar: { backgroundColor: colors.baseWhite, ...settingApp.shadow },
  tab: { ...commonStyle.flexCenter, height: 60, gap: 2 },
})
