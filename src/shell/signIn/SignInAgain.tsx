import { useEffect, useState } from 'react'
import { ActivityIndicator, Platform, StyleSheet, View } from 'react-native'
import { onLateCode, openSignInWindow } from '@/core/device/security/signInPage'
import { signedInAgain } from '@/core/load/signedInAgain'
import { Pressable } from '@/kit/buttons/Pressable'
import { Overlay } from '@/kit/sheets/Overlay'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import { forgetSignIn, forgetUser } from '@/navigation/signOut'
import type { AuthInfo } from '@/services/identity/authInfo'
import { StoreNewSubCompanyId } from '@/services/identity/session'
import { actions, store } from '@/store'
import { useSignIn } from './useSignIn'

/** Android may end the application while the browser is in front, and everything typed with it. */
const invitation = `Đăng nhập lại để tiếp tục.${Platform.OS === 'android' ? '' : ' Những gì bạn đang làm vẫn còn nguyên.'}`

/**
 * Stands over the open screen when the sign-in has ended for good. The same person goes on where they were, with
 * everything they had typed; another one begins with an empty application.
 */
export default function SignInAgain({ onDone }: { onDone: () => void }) {
  const { loginAsync, finish, isLoading, errorLogin } = useSignIn(openSignInWindow, false)
  const insets = useInsets()
  const [height, setHeight] = useState(0)

  const goOn = async (record: AuthInfo | undefined) => {
    if (!record) return
    const userInfo = store.getState().app.authVelmora?.userInfo
    if (userInfo && userInfo.sub === record.userInfo?.sub) {
      const company = userInfo.subCompanyId
      if (company) await StoreNewSubCompanyId(company)
      store.dispatch(actions.authVelmora({ ...record, userInfo }))
      signedInAgain.tell()
    } else {
      await forgetUser()
    }
    onDone()
  }
  const signIn = async () => goOn(await loginAsync())
  useEffect(() => onLateCode(async code => goOn(await finish({ type: 'success', code }))), [])
  const leave = async () => {
    await forgetSignIn()
    onDone()
  }

  return (
    <Overlay label="Phiên đăng nhập đã hết" onClose={() => {}} toastsOver={height}>
      <View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={[styles.bottom, { paddingBottom: Math.max(16, insets.bottom) }]}
      >
        <View style={styles.card}>
          <Text preset="App/Heading/H3">Phiên đăng nhập đã hết</Text>
          <Text color={colors.labels.secondary}>{errorLogin.message || invitation}</Text>
          <Pressable onPress={signIn} disabled={isLoading} style={styles.button}>
            {isLoading ? (
              <ActivityIndicator color={colors.baseWhite} accessibilityLabel="Đang đăng nhập" />
            ) : (
              <Text preset="App/Body/16 - Semi Bold" color={colors.baseWhite} text="Đăng nhập lại" />
            )}
          </Pressable>
          <Pressable onPress={leave} disabled={isLoading} style={styles.plain}>
            <Text color={colors.labels.secondary} text="Thoát" />
          </Pressable>
        </View>
      </View>
    </Overlay>
  )
}

const styles = StyleSheet.create({
  bottom: { marginTop: 'auto', padding: 16 },
  card: { backgroundColor: colors.background.primary, borderRadius: borderRadius.modal, padding: 24, gap: 12 },
  button: {
    height: 48,
    borderRadius: 12,
    backgroundColor: colors.blue,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 8,
  },
  plain: { height: 44, alignItems: 'center', justifyContent: 'center' },
})
