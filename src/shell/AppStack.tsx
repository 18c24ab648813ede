import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { type ComponentType, lazy, Suspense } from 'react'
import { navigation } from '../navigation/navigate'
import AuthScreen from './AuthScreen'
import { BusyPage } from './BusyPage'
import { screens } from './screens'

const Stack = createNativeStackNavigator<Record<string, object | undefined>>()

const lazyScreens = Object.entries(screens).map(([name, load]) => ({
  name,
  component: lazy(load as () => Promise<{ default: ComponentType<object> }>),
}))

/** The root navigator. "Auth" comes with the start; every other screen loads when somebody opens it. */
export const AppStack = () => (
  <NavigationContainer ref={navigation} documentTitle={{ enabled: false }}>
    <Stack.Navigator
      initialRouteName="Auth"
      screenOptions={{ headerShown: false }}
      screenLayout={({ children }) => <Suspense fallback={<BusyPage />}>{children}</Suspense>}
    >
      <Stack.Screen name="Auth" component={AuthScreen} />
      {lazyScreens.map(screen => (
        <Stack.Screen key={screen.name} {...screen} />
      ))}
    </Stack.Navigator>
  </NavigationContainer>
)
