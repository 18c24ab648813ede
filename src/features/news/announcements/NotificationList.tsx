/*
 * Shows the company's announcements page by page, by tab and search, with a count on each tab.
 * Rows and counts are separate loads: the rows follow the tab and the query, the counts are asked
 * for at the start and again on a pull or a reload signal. That signal carries the id of an
 * announcement that was read or decided on, and the handler here works out what it means for the
 * row.
 */
import { useCallback, useState } from 'react'
import { allOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { usePagedList } from '@/core/load/usePagedList'
import { PagedList } from '@/kit/lists/PagedList'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Screen } from '@/kit/page/Screen'
import { StateView } from '@/kit/states/StateView'
import { VelmoraIc } from '@/services/ic'
import { AnnouncementTab, announcementPageSize } from '@/services/ic/announcement'
import { actions, useAppState } from '@/store'
import { useSignal } from '@/store/useSignal'
import { AnnouncementTabs, tabs } from './AnnouncementTabs'
import { ItemNoti, type ListedAnnouncement } from './ItemNoti'

/**
 * Used where an answer fails without saying why, so that the user still gets a text.
 */
const unexplained = { error: true, message: 'Có lỗi xảy ra. Vui lòng thử lại sau.' } as const

export default function NotificationList() {
  const user = useAppState(state => state.app.colleague)
  const [tab, setTab] = useState<AnnouncementTab>(AnnouncementTab.activating)
  const [query, setQuery] = useState('')

  const list = usePagedList<ListedAnnouncement>(
    async page => {
      // An error with its own message is handed on as it is; only `false` and a silent error are
      // replaced.
      const answer = await VelmoraIc.getListNotifyPaging(tab, page, user, query)
      return answer === false || (answer?.error && !answer.message) ? unexplained : answer
    },
    [tab, query],
    announcementPageSize,
  )
  const counts = useLoad(async () => {
    // The typed query is not passed, so the numbers are for whole tabs. A page without rows counts
    // as 0, whatever its `totalCount` says.
    const asked = tabs.map(({ key }) => [key, VelmoraIc.getListNotifyPaging(key, 1, user, '', 1)] as const)
    const pages = Object.entries((await allOf(Object.fromEntries(asked))).data)
    return { data: Object.fromEntries(pages.map(([key, page]) => [key, page.data?.length ? page.totalCount : 0])) }
  }, [])

  // Works on the rows as they are at that moment, so read counts that arrive one after another
  // don't overwrite each other.
  const change = useCallback(
    (id: string, changes: Partial<ListedAnnouncement>) =>
      list.setRows(rows => rows.map(row => (row.id === id ? { ...row, ...changes } : row))),
    [list.setRows],
  )
  useSignal(actions.notifi.getNotiListReload, id => {
    counts.reload()
    // An unread row was just opened. On the unread tab it leaves at once; elsewhere it turns read,
    // and `isCounted: false` has its readers counted again, as this user may be a new one.
    const row = list.rows.find(one => one.id === id)
    // It isn't newly read, so it was decided on, and may belong to another tab now.
    if (!row || row.isReaded) list.update()
    else if (tab === AnnouncementTab.notYetRead) list.setRows(rows => rows.filter(one => one.id !== id))
    else change(row.id, { isReaded: true, isCounted: false })
  })

  const renderItem = useCallback(
    (row: ListedAnnouncement) => (
      <ItemNoti data={row} onChangeReadCount={(id, readCount) => change(id, { readCount, isCounted: true })} />
    ),
    [change],
  )
  // Replaces the list's own `reload`, so a pull renews the counts too and lasts until both are
  // done.
  const reload = async () => void (await Promise.all([list.reload(), counts.reload()]))

  return (
    <Screen
      isWhite
      title="Thông báo công ty"
      tools={
        <>
          <SearchBox value={query} onSearch={setQuery} placeholder="Nhập tiêu đề, người tạo, người duyệt" />
          <AnnouncementTabs
            value={tab}
            onChange={setTab}
            counts={query ? undefined : (counts.value ?? {})}
            disabled={list.isLoading || list.isLoadingMore}
          />
        </>
      }
    >
      <PagedList
        list={{ ...list, reload }}
        renderItem={renderItem}
        isFlush
        waiting={query ? <StateView icon="search" title="Đang tìm kiếm" /> : undefined}
        emptyIcon={query ? 'search' : 'announcement'}
        emptyText={query ? 'Không tìm thấy kết quả' : 'Hiện không có thông báo nào'}
      />
    </Screen>
  )
}
