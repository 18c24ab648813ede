import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { type ComponentType, lazy, Suspense } from 'react'
import { navigation } from '../navigation/navigate'
import { BusyPage } from './BusyPage'
import { screens } from './screens'

const Stack = createNativeStackNavigator<Record<string, object | undefined>>()

const lazyScreens = Object.entries(screens).map(([name, load]) => ({
  name,
  component: lazy(load as () => Promise<{ default: ComponentType<object> }>),
}))

/** It is a sheet: the page from which it was opened stays in sight. */
const sheet = 'AddButtonScreen'
const overPage = { presentation: 'transparentModal', animation: 'none' } as const

/** The navigator of everything behind the sign-in. A screen loads when somebody opens it. */
const AppStack = () => (
  <NavigationContainer ref={navigation} documentTitle={{ enabled: false }}>
    <Stack.Navigator
      initialRouteName="TabStack"
      screenOptions={{ headerShown: false }}
      screenLayout={({ children, route }) => (
        <Suspense fallback={route.name === sheet ? null : <BusyPage />}>{children}</Suspense>
      )}
    >
      {lazyScreens.map(screen => (
        <Stack.Screen key={screen.name} {...screen} options={screen.name === sheet ? overPage : undefined} />
      ))}
    </Stack.Navigator>
  </NavigationContainer>
)

export default AppStack
