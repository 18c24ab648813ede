import { useEffect } from 'react'
import { showAlert } from '@/core/messages/alert'
import { leaveBegun, open } from '@/navigation/navigate'
import { boundActions, useAppState } from '@/store'

/** The kinds of warnings that `setModalGoBack` and the notification centre know. */
export const ETypeModalWarningNoti = { deleteAll: 1, transferCompany: 2, appDeveloping: 3 } as const

/** An alert outlives this component, which goes while the application is locked. */
let asked: unknown

/** Asks whether to change the company, as `setModalGoBack` says: to the main one unless it names another. */
export default function ModalTransferCompany() {
  const request = useAppState(state => state.app.modalGoBackCompany)
  const mainCompanyId = useAppState(state => state.app.colleague?.subCompanyId)
  useEffect(() => {
    const isAsked = request === asked
    asked = request
    if (!request || isAsked) return
    const {
      type,
      title = 'Chuyển công ty',
      content = '',
      routerSub,
      subCompanyId: newCompanyId = mainCompanyId,
    } = request
    const close = () => boundActions.setModalGoBack(null)
    if (type === ETypeModalWarningNoti.appDeveloping) {
      showAlert('Tính năng này chưa có trên điện thoại.', [{ text: 'Đã hiểu', onPress: close }])
    } else if (!newCompanyId) {
      showAlert(content, [{ text: 'Đã hiểu', onPress: close }], title)
    } else {
      const change = () => {
        close()
        leaveBegun(() => open('TransferCompany', { newCompanyId, routerSub }))
      }
      showAlert(
        content,
        [
          { text: 'Để sau', onPress: close },
          { text: 'Chuyển', onPress: change },
        ],
        title,
      )
    }
  }, [request])
  return null
}
