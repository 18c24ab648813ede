import { lazy, Suspense, useEffect } from 'react'
import { LogBox, StatusBar, View } from 'react-native'
import { Provider } from 'react-redux'
import { isSignInWindow } from '../core/device/signInPage'
import { loadFonts } from '../kit/fonts'
import { Text } from '../kit/Text'
import { useIsRootOpen } from '../navigation/root'
import { connectServices } from '../services/callApi'
import { store } from '../store'
import { ErrorView } from '../widgets/ErrorView'
import { AuthScreen, loadAppStack } from './AuthScreen'
import { BusyPage } from './BusyPage'
import { Guard } from './Guard'
import { Overlays } from './Overlays'

const AppStack = lazy(loadAppStack)

// The production build leaves out a module from which nothing is called.
connectServices()

function AppComponent() {
  const isOpen = useIsRootOpen()
  return (
    <Provider store={store}>
      <Suspense fallback={<BusyPage />}>{isOpen ? <AppStack /> : <AuthScreen />}</Suspense>
      <Overlays />
    </Provider>
  )
}

export default function App() {
  // No notice of the development tools may cover the screens.
  LogBox.ignoreAllLogs()
  useEffect(() => {
    StatusBar.setBarStyle('default')
    loadFonts()
  }, [])
  if (isSignInWindow) return <Text>Đã đăng nhập. Bạn có thể đóng cửa sổ này.</Text>
  return (
    <View style={{ flex: 1 }}>
      <Guard
        fallback={(caught, reset) => (
          <ErrorView stringError={caught instanceof Error ? caught.stack : ''} onReload={reset} />
        )}
      >
        <AppComponent />
      </Guard>
    </View>
  )
}
