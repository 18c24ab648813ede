import { StackActions, useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import AppConfig from '../config'
import { newVersion } from '../newVersion'
import { storeVersion } from './storeVersion'

/** Whether the store has a newer version. `openModalCheckVersion` turns true once for each. */
export function useCheckVersionApp(checksAtOnce = false) {
  const navigation = useNavigation()
  const [hasNewVersion, setHasNewVersion] = useState(false)
  const [openModalCheckVersion, setOpenModalCheckVersion] = useState(false)

  const checkVersion = async ({ forceUpdate = false } = {}) => {
    if (forceUpdate) return navigation.dispatch(StackActions.replace('ScreenForceUpdate'))
    const inStore = await storeVersion().catch(() => undefined)
    const found = await newVersion(AppConfig.version, inStore)
    if (found.hasNewVersion) setHasNewVersion(true)
    if (found.isNews) setOpenModalCheckVersion(true)
  }
  useEffect(() => {
    if (checksAtOnce) checkVersion()
  }, [])
  return { hasNewVersion, openModalCheckVersion, checkVersion }
}
