import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { useCheckVersionApp } from '@/core/device/useCheckVersionApp'
import { useLoadAhead } from '@/core/load/useLoadAhead'
import { lazyScreen, ScreenGuard } from '@/kit/states/ScreenGuard'
import { useRegisterNotification } from '@/services/ic/useRegisterNotification'
import { useGetSettingMobile } from '@/store/useGetSettingMobile'
import { HomeScreen } from './HomeScreen'
import { ModalVersion } from './ModalVersion'
import { TabBar } from './TabBar'
import { useTappedNotification } from './tappedNotification'
import { useUnreadCounts } from './useGetNotification'
import { useMenuRights } from './useMenuRights'

const MenuApp = lazyScreen(() => import('./MenuApp'), 'tab')
const Notification = lazyScreen(() => import('./Notification'), 'tab')
const MoreSetting = lazyScreen(() => import('./MoreSetting'), 'tab')

const Tabs = createBottomTabNavigator()

/** The tab that the route names, when somebody opens the home by that. */
const firstTabs: Record<string, string> = {
  MenuApp: 'MenuTab',
  Notification: 'NotificationTab',
  MoreSetting: 'SettingTab',
}

/** The signed-in root: the tabs, and what has to run as long as somebody is signed in. */
export default function HomeTabStack({ route }: { route: { name: string } }) {
  const { rights, retry } = useMenuRights()
  const { hasNewVersion, openModalCheckVersion } = useCheckVersionApp(true)
  useUnreadCounts()
  useGetSettingMobile()
  useRegisterNotification()
  useTappedNotification()
  // What the bar at the bottom leads to every day.
  useLoadAhead([MenuApp.preload, Notification.preload, () => import('./AddButtonScreen')])
  return (
    <>
      <Tabs.Navigator
        initialRouteName={firstTabs[route.name] ?? 'HomeTab'}
        screenOptions={{ headerShown: false }}
        screenLayout={({ children }) => <ScreenGuard>{children}</ScreenGuard>}
        screenListeners={{ tabPress: retry }}
        tabBar={props => <TabBar {...props} hasNewVersion={hasNewVersion} />}
      >
        <Tabs.Screen name="HomeTab" component={HomeScreen} />
        <Tabs.Screen name="MenuTab">{() => <MenuApp rights={rights} />}</Tabs.Screen>
        <Tabs.Screen name="NotificationTab" component={Notification} />
        <Tabs.Screen name="SettingTab">{() => <MoreSetting hasNewVersion={hasNewVersion} />}</Tabs.Screen>
      </Tabs.Navigator>
      <ModalVersion openModalCheckVersion={openModalCheckVersion} />
    </>
  )
}
