import { dataIfAny } from '@/core/load/result'
import { showAlert } from '@/core/messages/alert'
import { navigation, open } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import { enumViewSetting } from '@/services/hr/profileItems'
import type { FiledChangeRequest } from '@/services/hr/profileRequest'
import { checkViewEmployeeAuto, getViewSettingName } from '@/services/hr/profileRights'
import type { FieldChange } from './change/fieldChange'
import type { ViewRights } from './useViewRights'

const screenInFront = () => navigation.getCurrentRoute()?.key

/** The request for that item that HR hasn't decided on yet. */
export const findWaiting = ({ typeSetting, typeChild, customData, childrenId, employeeId }: FieldChange) =>
  dataIfAny(
    VelmoraHr.getRequestApprove({
      ChildrenId: childrenId,
      DataField: getViewSettingName(typeSetting, typeChild, customData)?.dataField,
      EmployeeId: employeeId,
      ItemId: typeSetting,
    }),
  )

/** The screen that waits for HR's answer: a second tap there asks nothing. */
let askingFrom: string | undefined

/**
 * What a tap on a changeable item does: opens the form, after a question if a request for the item waits already.
 * Once a request is sent, `useSignal(actions.handleProfileV2, …)` hears of it.
 */
export async function openFieldChange(change: FieldChange, { settings }: Pick<ViewRights, 'settings'>) {
  const { typeSetting, customData } = change
  const from = screenInFront()
  if (from && askingFrom === from) return
  askingFrom = from
  const waiting = await findWaiting(change)
  askingFrom = undefined
  if (screenInFront() !== from) return

  const isAutomatic = checkViewEmployeeAuto(typeSetting, settings, enumViewSetting.Profile, customData ? 1 : 0)
  const openForm = (dataFieldItem?: FiledChangeRequest) =>
    open('fieldProfileModal', { ...change, isAutomatic, dataFieldItem })
  if (!waiting) return openForm()
  showAlert('Phiếu yêu cầu đã tồn tại bạn có muốn thay đổi thông tin không?', [
    { text: 'Hủy' },
    { text: 'Tiếp tục', onPress: () => openForm(waiting) },
  ])
}
