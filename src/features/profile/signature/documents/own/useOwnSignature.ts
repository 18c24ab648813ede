import { useEffect } from 'react'
import { answerOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { VelmoraHr } from '@/services/hr'
import { actions, boundActions } from '@/store'
import { useSignal } from '@/store/useSignal'

/** The user's signature, which is `null` until one is set up. It follows the set-up. */
export function useOwnSignature() {
  const load = useLoad(
    async () => ({ data: { own: answerOf(await VelmoraHr.getSignatureInformation()).data ?? null } }),
    [],
  )
  useSignal(actions.signature.setIsReloadInformation, load.reload)
  useEffect(() => {
    if (load.value) boundActions.signature.setSignatureInformation(load.value.own)
  }, [load.value])
  return load
}

export type OwnSignatureLoad = ReturnType<typeof useOwnSignature>

/** Whether we know if there is a signature: a failed question must not read as "there is none". Asks again if not. */
export function isSignatureKnown({ value, failure, reload }: OwnSignatureLoad) {
  if (value) return true
  ToastShow('error', failure?.message ?? 'Đang tải thông tin chữ ký. Vui lòng thử lại.')
  if (failure) reload()
  return false
}
