import { ToastShow } from '../messages/toast'
import { failureText, failureTexts } from './result'

/** For `onFailed`: says why it failed, and these words where the service gave none. */
export const sayFailure = (usual: string) => (caught: unknown) => {
  const text = failureText(caught)
  ToastShow('error', text === failureTexts.usual ? usual : text)
}
