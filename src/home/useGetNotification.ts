import { setBadge } from '../core/device/push'
import { dataOf } from '../core/result'
import { VelmoraIc } from '../services/ic'
import { boundActions, useAppState } from '../store'

function show(count: number) {
  boundActions.getCountNotiNotSeen(count)
  setBadge(count).catch(() => {})
}

async function getCountNotiNotSeen() {
  const { totalCount = 0 } = await VelmoraIc.LastSeen()
    .then(dataOf)
    .catch(() => ({ totalCount: 0 }))
  show(totalCount)
}

/** The service learns of it in its own time: whoever looks at the list has seen it. */
function clearCountNoti() {
  VelmoraIc.updateCountNotiCenter().catch(() => {})
  show(0)
}

/** How many notifications nobody has looked at yet, on the tab and on the application's icon. */
export const useGetNotification = () => ({
  countNotiNotSeen: useAppState(state => state.app.countNotiNotSeen),
  getCountNotiNotSeen,
  clearCountNoti,
})
