import { useEffect } from 'react'
import { LogBox, StatusBar, View } from 'react-native'
import { Provider } from 'react-redux'
import { startAnewAfterMove } from '@/core/device/freshStart'
import { forgetUsedFiles } from '@/core/device/media/ownFiles'
import { keepFieldInSight } from '@/core/device/screen/fieldInSight'
import { tapWatch } from '@/core/device/screen/secondTap'
import { isSignInWindow } from '@/core/device/security/signInPage'
import { ErrorView } from '@/kit/states/ErrorView'
import { Guard } from '@/kit/states/Guard'
import { FollowsFontScale } from '@/kit/text/fontScale'
import { loadFonts } from '@/kit/text/fonts'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { useIsRootOpen } from '@/navigation/root'
import { launchOperations } from '@/services/hr/launch'
import { connectServices } from '@/services/transport/callApi'
import { store } from '@/store'
import { LazyAppStack } from './LazyAppStack'
import { Overlays } from './Overlays'
import { AuthScreen } from './signIn/AuthScreen'

// The production build leaves out a module from which nothing is called.
connectServices()
// Once: Android may draw the application anew while its uploads go on.
forgetUsedFiles()

/** It needs a connection. And by the answer, a sign-in record that was just being renewed is stored. */
const canStart = () =>
  launchOperations.getCompanyInfo().then(
    company => !!company && !company.error,
    () => false,
  )

function AppComponent() {
  const isOpen = useIsRootOpen()
  return (
    <Provider store={store}>
      {isOpen ? <LazyAppStack /> : <AuthScreen />}
      <Overlays />
    </Provider>
  )
}

export default function App() {
  // No notice of the development tools may cover the screens.
  LogBox.ignoreAllLogs()
  useEffect(() => {
    loadFonts()
    return keepFieldInSight()
  }, [])
  useEffect(() => startAnewAfterMove(canStart), [])
  if (isSignInWindow) return <Text>Đã đăng nhập. Bạn có thể đóng cửa sổ này.</Text>
  return (
    <View style={commonStyle.phoneFrame} {...tapWatch}>
      <StatusBar barStyle="dark-content" />
      <Guard
        fallback={(caught, reset) => (
          <ErrorView stringError={caught instanceof Error ? caught.stack : ''} onReload={reset} />
        )}
      >
        <FollowsFontScale>
          <AppComponent />
        </FollowsFontScale>
      </Guard>
    </View>
  )
}
