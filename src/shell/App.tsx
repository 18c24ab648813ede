import { useEffect } from 'react'
import { LogBox, StatusBar, View } from 'react-native'
import { Provider } from 'react-redux'
import { isSignInWindow } from '../core/device/signInPage'
import { Text } from '../kit/Text'
// Connects the declared operations with the network.
import '../services/callApi'
import { store } from '../store'
import { ErrorView } from '../widgets/ErrorView'
import { AppStack } from './AppStack'
import { Guard } from './Guard'
import { Overlays } from './Overlays'

const AppComponent = () => (
  <Provider store={store}>
    <AppStack />
    <Overlays />
  </Provider>
)

export default function App() {
  // No notice of the development tools may cover the screens.
  LogBox.ignoreAllLogs()
  useEffect(() => StatusBar.setBarStyle('default'), [])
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
