import { screen } from '@testing-library/dom'
import { samples } from '@/features/allSamples'
import type { RouteName } from '@/navigation/routes'
import { isInSight, openScreen, press, settled } from './openScreen'

/** Counts on tabs and buttons too. */
const shown = () =>
  [...document.querySelectorAll('*')]
    .filter(one => !one.childElementCount && one.textContent && isInSight(one))
    .map(({ textContent }) => textContent)
const tabs = () => screen.queryAllByRole('tab').filter(isInSight)

/** All lists with tabs and a filter, some for several people: customer tickets differ by firm, check-lists by right. */
test.each([
  'ApprovedLeaves',
  'ApprovedSignOT',
  'Deployment',
  'EformWaitApprove Hà',
  'InternalTicket',
  'ListCheckPoint Bình',
  'ListCheckPoint Thảo',
  'ListDepart_Deploy',
  'ListIssue Bình',
  'ListIssue Thảo',
  'RMTicketAssignedVotes',
  'RMTicketBackLogs',
  'RMTicketFollowing',
  'TFExternal_Assign Bình',
  'TFExternal_Assign Phong',
  'TFExternal_Assign Quyên',
  'TFExternal_Me Bình',
  'TFExternal_Me Phong',
  'TFExternal_Follow Hà',
  'TFExternal_Follow Phong',
])(
  'a filter that was applied unchanged leaves each tab as it was: %s',
  async name => {
    const [route, as] = name.split(' ') as [RouteName, string?]
    await openScreen(route, samples[route]?.params as never, { as: as ?? samples[route]?.as })
    const count = tabs().length
    expect(count).toBeGreaterThan(1)
    for (let index = 0; index < count; index++) {
      tabs()[index]!.click()
      await settled()
      const before = shown()
      await press('Bộ lọc')
      expect(shown()).not.toEqual(before)
      await press('Áp dụng')
      // Where nothing is chosen there may be nothing to apply.
      if (screen.queryByText('Áp dụng')) await press('Hủy')
      expect(shown()).toEqual(before)
    }
  },
  60_000,
)
