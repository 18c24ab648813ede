import { useState } from 'react'
import AppConfig from '@/core/config'
import { type Outcome, openSignInPage } from '@/core/device/security/signInPage'
import { failureText } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import type { AuthInfo } from '@/services/identity/authInfo'
import { HandleAuth } from '@/services/identity/session'

const request = {
  endpoint: `${AppConfig.issuer}/connect/authorize`,
  clientId: AppConfig.clientid,
  scopes: AppConfig.scopes,
}

/** Signing in with the organisation's account: the busy mark, the last failure, and the way through the browser. */
export function useSignIn(openPage = openSignInPage, isBusyAtFirst = true) {
  const [isLoading, setIsLoading] = useState(isBusyAtFirst)
  const [errorLogin, setErrorLogin] = useState({ error: false, message: '' })

  const errorHandler = (message: string) => {
    setErrorLogin({ error: true, message })
    ToastShow('error', message)
    setIsLoading(false)
  }

  /** Turns what the browser brought into a sign-in record; nothing when that didn't work. */
  const finish = async (outcome: Outcome): Promise<AuthInfo | undefined> => {
    if (outcome.type === 'cancel') setIsLoading(false)
    if (outcome.type === 'error') errorHandler('Có lỗi xảy ra. Vui lòng đăng nhập lại')
    if (outcome.type !== 'success') return undefined
    setIsLoading(true)
    try {
      return await HandleAuth(outcome.code)
    } catch (failure) {
      errorHandler(failureText(failure))
      return undefined
    }
  }

  const loginAsync = async () => {
    setIsLoading(true)
    return finish(await openPage(request).catch((): Outcome => ({ type: 'error' })))
  }

  return { isLoading, setIsLoading, errorLogin, errorHandler, finish, loginAsync }
}
