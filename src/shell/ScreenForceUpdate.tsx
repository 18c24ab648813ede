import { useEffect } from 'react'
import { View } from 'react-native'
import { VersionView } from '@/features/home/VersionView'
import { settingApp } from '@/kit/settingApp'
import { commonStyle } from '@/kit/tokens'
import { navigation, startWith } from '@/navigation/navigate'

/** This version is too old to go on with. */
export default function ScreenForceUpdate() {
  useEffect(() => {
    // Nothing may lie beneath, or the phone's own ways back would lead there.
    if (navigation.canGoBack()) startWith('ScreenForceUpdate')
  }, [])
  return (
    <View style={[commonStyle.flexCenter, { backgroundColor: settingApp.white }]}>
      <VersionView />
    </View>
  )
}
