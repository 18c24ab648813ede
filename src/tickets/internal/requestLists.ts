/** One list of requests with its three tabs: the parameters of the route "InternalTicket". */
const list = (key: string, name: string, open: string, done: string, rejected: string) => ({
  key,
  name,
  first: { title: 'Chưa hoàn tất', keyTab: open },
  second: { title: 'Đã hoàn tất', keyTab: done },
  third: { title: 'Đã từ chối', keyTab: rejected },
})
export type RequestList = ReturnType<typeof list>

/** What the user wrote, what they follow, and what everybody in the company wrote. */
export const requestLists = {
  own: list('ticketInternalMe', 'Góp Ý Của Tôi', 'meNoComplete', 'meComplete', 'meReject'),
  followed: list('ticketInternalFollow', 'Góp Ý Tôi Theo Dõi', 'myFollowNotDone', 'myFollowDone', 'myFollowReject'),
  company: list(
    'ticketInternalCompany',
    'Góp Ý Toàn Công Ty',
    'contrusNotComplete',
    'contrusComplete',
    'contrusReject',
  ),
}
