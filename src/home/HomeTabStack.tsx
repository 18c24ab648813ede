import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { lazy, Suspense } from 'react'
import { useCheckVersionApp, useRegisterNotification } from '../services/hooks'
import { HomeScreen } from './HomeScreen'
import { ModalVersion } from './ModalVersion'
import { TabBar } from './TabBar'
import { useTappedNotification } from './tappedNotification'
import { useUnreadCounts } from './useGetNotification'
import { useMenuRights } from './useMenuRights'

const MenuApp = lazy(() => import('./MenuApp'))
const Notification = lazy(() => import('./Notification'))
const MoreSetting = lazy(() => import('./MoreSetting'))

const Tabs = createBottomTabNavigator()

/** The tab that the route names, when somebody opens the home by that. */
const firstTabs: Record<string, string> = {
  MenuApp: 'MenuTab',
  Notification: 'NotificationTab',
  MoreSetting: 'SettingTab',
}

/** The signed-in root: the tabs, and what has to run as long as somebody is signed in. */
export default function HomeTabStack({ route }: { route: { name: string } }) {
  const rights = useMenuRights()
  const { hasNewVersion, openModalCheckVersion } = useCheckVersionApp(true)
  useUnreadCounts()
  useRegisterNotification()
  useTappedNotification()
  return (
    <>
      <Tabs.Navigator
        initialRouteName={firstTabs[route.name] ?? 'HomeTab'}
        screenOptions={{ headerShown: false }}
        screenLayout={({ children }) => <Suspense>{children}</Suspense>}
        tabBar={props => <TabBar {...props} hasNewVersion={hasNewVersion} />}
      >
        <Tabs.Screen name="HomeTab" component={HomeScreen} />
        <Tabs.Screen name="MenuTab">{() => <MenuApp rights={rights} />}</Tabs.Screen>
        <Tabs.Screen name="NotificationTab" component={Notification} />
        <Tabs.Screen name="SettingTab" component={MoreSetting} />
      </Tabs.Navigator>
      <ModalVersion openModalCheckVersion={openModalCheckVersion} />
    </>
  )
}
