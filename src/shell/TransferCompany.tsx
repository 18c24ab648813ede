import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { failureText } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import { settingApp } from '@/kit/settingApp'
import { Loading } from '@/kit/states/Loading'
import { Text } from '@/kit/text/Text'
import { goBack, navigation, startWith } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { switchCompany } from './switchCompany'

/** Stands while the company changes, and leaves by itself. */
export default function TransferCompany({ route }: ScreenProps<'TransferCompany'>) {
  const isOpen = useRef(true)
  useEffect(() => {
    const { newCompanyId, routerSub } = route.params
    switchCompany(newCompanyId, routerSub).catch(failure => {
      ToastShow('error', failureText(failure))
      if (!isOpen.current) return
      if (navigation.canGoBack()) goBack()
      else startWith('TabStack')
    })
    return () => {
      isOpen.current = false
    }
  }, [])
  return (
    <View style={styles.page}>
      <Loading />
      <Text style={styles.text} color={settingApp.colorTextSecondary} text="Hệ thống đang xử lý" />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: settingApp.white },
  text: { position: 'absolute', top: '58%', alignSelf: 'center' },
})
