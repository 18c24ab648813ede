import type { Colleague } from '@/services/hr/employee'

type Reader = Pick<Colleague, 'zeniId' | 'mainPosition'> | null | undefined

/** A tab's key, and what it asks the service for: fields, or a filter that is already written out. */
type Tab = [keyTab: string, api: string | Record<string, string | number>]

/** One list of requests with its three tabs: the parameters of the route "InternalTicket". */
const list = (key: string, name: string, count: string, open: Tab, done: Tab, rejected: Tab) => {
  const tab = (title: string, [keyTab, api]: Tab) => ({ title, keyTab, api })
  return {
    key,
    name,
    count,
    first: tab('Chưa hoàn tất', open),
    second: tab('Đã hoàn tất', done),
    third: tab('Đã từ chối', rejected),
  }
}
export type RequestList = ReturnType<typeof list>

/** What the user wrote, what they follow, and what everybody in the company wrote. */
export function getDataInternalTicket(colleague: Reader) {
  const me = colleague?.zeniId ?? ''
  const department = colleague?.mainPosition?.departmentId ?? ''
  return [
    list(
      'ticketInternalMe',
      'Góp Ý Của Tôi',
      'meNoComplete',
      ['meNoComplete', { creatorIds: me, status: '2,3,4,5' }],
      ['meComplete', { creatorIds: me, status: '6' }],
      ['meReject', { creatorIds: me, status: '21' }],
    ),
    list(
      'ticketInternalFollow',
      'Góp Ý Tôi Theo Dõi',
      'myFollow',
      ['myFollowNotDone', `personInChargeIds:${me}, status:"2"`],
      ['myFollowDone', { status: '4,5', handlerIds: me }],
      ['myFollowReject', `status:"4,5,6", departmentHandlingIds:${department}`],
    ),
    list(
      'ticketInternalCompany',
      'Góp Ý Toàn Công Ty',
      'contrusNotCompleteTabs',
      ['contrusNotComplete', 'status:"2,3,4,5"'],
      ['contrusComplete', 'status:"6"'],
      ['contrusReject', 'status:"21"'],
    ),
  ] as const
}

export const getParamInternalTicket = (colleague: Reader, keyApp: string) =>
  getDataInternalTicket(colleague).find(({ key }) => key === keyApp) ?? null
