import { setStringAsync } from 'expo-clipboard'
import { ToastShow } from '@/core/messages/toast'

export async function copy(text: string, done: string) {
  if (await setStringAsync(text).catch(() => false)) ToastShow('success', done)
  else ToastShow('error', 'Không sao chép được, vui lòng thử lại.')
}
