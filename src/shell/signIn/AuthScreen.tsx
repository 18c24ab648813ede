import { useEffect, useState } from 'react'
import { ActivityIndicator, Image, View } from 'react-native'
import { isTablet, width } from '@/core/device/screen/screenSize'
import { onLateCode, openSignInPage, returnedOutcome } from '@/core/device/security/signInPage'
import { lazily } from '@/core/load/lazily'
import { Pressable } from '@/kit/buttons/Pressable'
import { LightBar } from '@/kit/page/LightBar'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { useInsets } from '@/kit/useInsets'
import { root } from '@/navigation/root'
import type { AuthInfo } from '@/services/identity/authInfo'
import { GetAccessToken, GetAuthInfo } from '@/services/identity/session'
import { store } from '@/store'
import { preloadApp } from '../LazyAppStack'
import { checkLoginInfo } from '../launchCheck'
import { useSignIn } from './useSignIn'

const WrongAccount = lazily(() => import('./WrongAccount'))

/** The redirect of a browser is used up by the first screen that sees it. */
let returned = returnedOutcome

/** Known before the first drawing where the device answers at once: then the button is there from the beginning. */
let isSignedOut = false
GetAuthInfo().then(record => {
  isSignedOut = !record && !returned
})

const wide = Math.min(width, 430)
/** Its lowest fifth is empty and may lie beneath the title. On a short phone, or above large text, it's smaller. */
const picture = { width: wide, height: '120%', maxHeight: (wide * 560) / 390 } as const

const Wide = ({ title, onPress, isPlain }: { title: string; onPress: () => void; isPlain?: boolean }) => (
  <Pressable
    onPress={onPress}
    accessibilityLabel={title}
    style={{
      height: 48,
      borderRadius: 24,
      borderWidth: isPlain ? 0 : 1,
      borderColor: settingApp.white,
      alignItems: 'center',
      justifyContent: 'center',
    }}
  >
    <Text preset="App/Body/16 - Semi Bold" color={settingApp.white} text={title} />
  </Pressable>
)

/** Where every use of the application begins: signing in, or the check of a stored sign-in. */
export function AuthScreen() {
  const { isLoading, setIsLoading, errorLogin, errorHandler, finish, loginAsync } = useSignIn(
    openSignInPage,
    !isSignedOut,
  )
  const [waiting, setWaiting] = useState<AuthInfo>()
  const [isWrongAccount, setIsWrongAccount] = useState(false)
  const { bottom } = useInsets()

  const check = async (record: AuthInfo | null | undefined) => {
    setIsLoading(true)
    setWaiting(undefined)
    // What fails to come now is asked for again when it is drawn.
    preloadApp().catch(() => {})
    const outcome = await checkLoginInfo(record)
    if (outcome.type === 'ready') {
      // The session may have ended meanwhile, and the user have left.
      setTimeout(() => (store.getState().app.colleague ? root.open() : setIsLoading(false)), 2000)
    } else if (outcome.type === 'signedOut') {
      setIsLoading(false)
    } else if (outcome.type === 'wrongAccount') {
      errorHandler('')
      setIsWrongAccount(true)
    } else {
      if (outcome.canRetry && record) setWaiting(record)
      errorHandler(outcome.message)
    }
  }

  const begin = async () => {
    const outcome = returned
    returned = undefined
    const stored = await GetAccessToken().catch(GetAuthInfo)
    // A stale return from the sign-in page, by the browser's back button, changes nothing for who is signed in.
    const record = outcome && (outcome.type === 'success' || !stored) ? await finish(outcome) : stored
    if (record) await check(record)
    else if (!outcome) setIsLoading(false)
  }
  useEffect(() => {
    const begun = begin()
    return onLateCode(async code => {
      await begun
      if (store.getState().app.colleague) return
      const record = await finish({ type: 'success', code })
      if (record) await check(record)
    })
  }, [])

  const signIn = async () => {
    const record = await loginAsync()
    if (record) await check(record)
  }

  if (isWrongAccount) {
    return <WrongAccount onBack={() => setIsWrongAccount(false)} />
  }
  return (
    <View role="main" style={{ flex: 1, backgroundColor: settingApp.color, alignItems: 'center' }}>
      <LightBar />
      <View
        style={{
          flex: 1,
          width: '100%',
          maxWidth: isTablet ? 430 : undefined,
          padding: 24,
          paddingBottom: 24 + bottom,
        }}
      >
        <View style={{ flex: 1, margin: -24, marginBottom: 0 }}>
          <Image
            source={require('../pictures/signIn.png')}
            style={[picture, { position: 'absolute' }]}
            resizeMode="contain"
            accessible={false}
          />
        </View>
        <Text
          role="heading"
          level={1}
          color={settingApp.white}
          style={{ fontSize: 32, lineHeight: 42, fontWeight: '600', textAlign: 'center' }}
          text="Quorvane"
        />
        <Text
          color="#D6E5FF"
          style={{ fontSize: 16, lineHeight: 26, textAlign: 'center', marginTop: 8, marginBottom: 56 }}
          text={'Chấm công, nghỉ phép và mọi việc\ntrong ngày, gọn trong một ứng dụng'}
        />
        <View style={{ minHeight: 136, justifyContent: 'flex-start', gap: 12 }}>
          {errorLogin.message !== '' && !isLoading && (
            <Text color={settingApp.white} style={{ textAlign: 'center' }} text={errorLogin.message} />
          )}
          {isLoading ? (
            <ActivityIndicator color={settingApp.white} style={{ height: 48 }} accessibilityLabel="Đang đăng nhập" />
          ) : (
            <>
              {waiting && <Wide title="Thử lại" onPress={() => check(waiting)} />}
              <Wide title={waiting ? 'Dùng tài khoản khác' : 'Đăng nhập'} isPlain={!!waiting} onPress={signIn} />
              {!waiting && (
                <Text
                  preset="App/Caption/12 - Regular"
                  color="#D6E5FF"
                  style={{ textAlign: 'center', marginTop: 4 }}
                  text="Dùng tài khoản công ty đã cấp cho bạn"
                />
              )}
            </>
          )}
        </View>
      </View>
    </View>
  )
}
