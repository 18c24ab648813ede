import { Platform } from 'react-native'
import { openSettings } from '@/core/device/links'
import { Button } from '@/kit/buttons/Button'
import { Screen } from '@/kit/page/Screen'
import { useOwnSwipe } from '@/kit/page/useOwnSwipe'
import { WebFrame } from '@/kit/page/WebFrame'
import type { ScreenProps } from '@/navigation/routes'
import { getUriMap } from '@/services/checkInMap'
import { usePosition, useSteadyPlace } from './usePosition'

/** The department's place on the whole screen; with the guide, how to let the application know the user's. */
export default function MapView({ route }: ScreenProps<'MapView'>) {
  const { depLocation, tolerance, location, isShowGuildline } = route.params
  useOwnSwipe()
  const own = usePosition(!location)
  const place = useSteadyPlace(location || own.locationString)
  const address = getUriMap(depLocation, place, tolerance, isShowGuildline)
  return (
    <Screen
      isWhite
      title={isShowGuildline ? 'Hướng dẫn' : 'Vị trí chấm công'}
      footer={isShowGuildline && Platform.OS !== 'web' && <Button text="Mở cài đặt" onPress={openSettings} />}
    >
      <WebFrame address={address} />
    </Screen>
  )
}
