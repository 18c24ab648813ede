import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { type ComponentType, type ReactNode, useEffect } from 'react'
import { StatusBar } from 'react-native'
import { useReturn } from '@/core/device/screen/useReturn'
import { useLoadAhead } from '@/core/load/useLoadAhead'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { lazyScreen, ScreenGuard } from '@/kit/states/ScreenGuard'
import { followBackButton } from '@/navigation/backButton'
import { navigation } from '@/navigation/navigate'
import { registry } from '@/navigation/registry'
import { loadTables, noSwipeBack, rising, screens } from './allScreens'

const Stack = createNativeStackNavigator<Record<string, object | undefined>>()

// Routes take callbacks on purpose. The navigator's warning is about saving its state, which we never do.
if (__DEV__) {
  const { warn } = console
  console.warn = (...said) => {
    if (!String(said[0]).startsWith('Non-serializable values were found in the navigation state')) warn(...said)
  }
}

const lazyScreens = Object.entries(screens).map(([name, load]) => ({
  name,
  component: lazyScreen(
    load as () => Promise<{ default: ComponentType<object> }>,
    registry.isSheet(name) ? 'sheet' : 'screen',
  ),
}))

/** On an iPhone a swipe goes back wherever it starts, but see `useOwnSwipe`; Android has a gesture of its own. */
const gestureSetting = { fullScreenGestureEnabled: true } as const

/** The page from which a sheet was opened stays in sight. */
const overPage = { presentation: 'transparentModal', animation: 'none' } as const

const fromBottom = { animation: 'slide_from_bottom' } as const

const optionsOf = (name: string) => ({
  ...(rising.has(name) && fromBottom),
  ...(registry.isSheet(name) && overPage),
  ...(noSwipeBack.has(name) && { gestureEnabled: false }),
})

/** The first screen loads while the launch check is still asking. */
export const preloadHome = () => lazyScreens.find(({ name }) => name === 'TabStack')?.component.preload()

/** Whether there was a screen to go back from. */
const back = () => {
  const canGoBack = navigation.isReady() && navigation.canGoBack()
  if (canGoBack) navigation.goBack()
  return canGoBack
}

/** When Android makes its window anew, the old screens go after the new ones have come. */
function holdNavigation(container: typeof navigation.current) {
  navigation.current = container
  return () => {
    if (navigation.current === container) navigation.current = null
  }
}

/** Each page begins with dark letters in the phone's status bar; what is dark itself holds a `LightBar`. */
function Frame({ name, children }: { name: string; children: ReactNode }) {
  useNoSecondTap()
  return (
    <>
      {!registry.isSheet(name) && <StatusBar barStyle="dark-content" />}
      <ScreenGuard>{children}</ScreenGuard>
    </>
  )
}

/** The navigator of everything behind the sign-in. A screen loads when somebody opens it. */
function AppStack() {
  useEffect(() => followBackButton(back), [])
  useReturn(() =>
    import('./switchCompany').then(
      ({ followCompany }) => followCompany(),
      () => {},
    ),
  )
  useLoadAhead([() => import('./usualPieces'), loadTables, () => import('./furtherPieces')])
  return (
    <NavigationContainer ref={holdNavigation} documentTitle={{ enabled: false }}>
      <Stack.Navigator
        initialRouteName="TabStack"
        screenOptions={{ headerShown: false, ...gestureSetting }}
        screenLayout={({ route, children }) => <Frame name={route.name}>{children}</Frame>}
      >
        {lazyScreens.map(screen => (
          <Stack.Screen key={screen.name} {...screen} options={optionsOf(screen.name)} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  )
}

export default AppStack
