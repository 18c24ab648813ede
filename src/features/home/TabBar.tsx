import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { isTablet } from '@/core/device/screen/screenSize'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icons } from '@/kit/icons/Icons'
import { box, canvas, fill } from '@/kit/icons/picture'
import { SvgIcon } from '@/kit/icons/sets/SvgIcon'
import { Footer } from '@/kit/page/Footer'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { useAppState } from '@/store'
import { CountBadge } from './CountBadge'

const size = isTablet ? settingApp.scale(18) : 24
export const tabHeight = 60
const plusSize = isTablet ? settingApp.scale(22) : 32

const atRest = settingApp.colorTextSecondary
const squares = [3, 13].flatMap(x => [3, 13].map(y => box(x, y, 8, 8, 2))).join('')

type Tab = { title: string; icon: ReactElement; inFront: ReactElement }

const tabs: Record<string, Tab> = {
  HomeTab: { title: 'Trang chủ', icon: Icons.home_05(size, atRest), inFront: SvgIcon.icon_home_tab_focus(size) },
  MenuTab: {
    title: 'Tiện ích',
    icon: SvgIcon.icon_grid_tab(size),
    inFront: canvas(size, 24, fill(settingApp.blue500, squares)),
  },
  NotificationTab: {
    title: 'Thông báo',
    icon: SvgIcon.icon_noti_tab(size),
    inFront: SvgIcon.icon_noti_tab_focus(size),
  },
  SettingTab: {
    title: 'Cài đặt',
    icon: SvgIcon.icon_profile_tab(size),
    inFront: SvgIcon.icon_profile_tab_focus(size),
  },
}

type TabBarProps = BottomTabBarProps & { hasNewVersion: boolean }

/** The tabs at the bottom, with "+" in their middle, which is no tab: it opens what can be created. */
export function TabBar({ state, navigation, insets, hasNewVersion }: TabBarProps) {
  const count = useAppState(({ app }) => app.countNotiNotSeen)
  const slots = state.routes.map(({ key, name }, index) => {
    const { title, icon, inFront } = tabs[name]!
    const isInFront = index === state.index
    const press = () => {
      const { defaultPrevented } = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true })
      if (!isInFront && !defaultPrevented) navigation.navigate(name)
    }
    return (
      <Pressable key={key} role="tab" aria-selected={isInFront} onPress={press} style={styles.slot}>
        <View>
          {isInFront ? inFront : icon}
          {name === 'NotificationTab' && <CountBadge count={count} style={styles.count} />}
          {name === 'SettingTab' && hasNewVersion && <View style={styles.dot} />}
        </View>
        <Text
          preset="App/Caption/10 - Semi Bold"
          color={isInFront ? settingApp.blue500 : colors.labels.tertiary}
          style={!isInFront && styles.atRest}
          numberOfLines={1}
          maxFontSizeMultiplier={1.2}
          text={title}
        />
      </Pressable>
    )
  })
  // Two quick taps open it once.
  const create = () => navigation.navigate('AddButtonScreen')
  // A list of tabs may hold nothing else: it leaves a gap, and "+" lies over that.
  slots.splice(2, 0, <View key="gap" style={styles.slot} />)
  return (
    <Footer role="navigation" style={[styles.bar, { paddingBottom: insets.bottom }]}>
      <View role="tablist" style={styles.tabs}>
        {slots}
      </View>
      <Pressable aria-label="Tạo mới" onPress={create} style={[styles.slot, styles.create]}>
        {SvgIcon.icon_plus_tabbar(plusSize)}
      </Pressable>
    </Footer>
  )
}

const styles = StyleSheet.create({
  bar: {
    backgroundColor: colors.baseWhite,
    borderTopWidth: 1,
    borderTopColor: colors.separator.opaque,
  },
  slot: { flex: 1, height: tabHeight, alignItems: 'center', justifyContent: 'center', gap: 2 },
  tabs: { flexDirection: 'row' },
  create: { position: 'absolute', top: 0, left: '40%', width: '20%' },
  atRest: { fontWeight: '500' },
  count: { position: 'absolute', left: 17, bottom: -3 },
  dot: {
    position: 'absolute',
    top: -4,
    right: -5,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: settingApp.redLigth,
  },
})
