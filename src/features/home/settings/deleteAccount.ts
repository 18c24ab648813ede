import { dataOf } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import { signOut } from '@/navigation/signOut'
import { VelmoraHr } from '@/services/hr'

/** Asks the company to delete the account, and signs out. Resolves to whether the request arrived. */
export async function deleteAccount() {
  try {
    dataOf(await VelmoraHr.deleteAccount())
  } catch {
    ToastShow('error', 'Gửi yêu cầu xóa tài khoản thất bại')
    return false
  }
  ToastShow('success', 'Gửi yêu cầu xóa tài khoản thành công')
  await signOut()
  return true
}
