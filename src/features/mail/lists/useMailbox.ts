import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { LayoutAnimation } from 'react-native'
import { dataOf } from '@/core/load/result'
import { usePagedList } from '@/core/load/usePagedList'
import { keyStore } from '@/core/storage'
import { ownRecord } from '@/services/cache'
import type { Id } from '@/services/hr/employee'
import { loadColleague } from '@/services/hr/useColleague'
import { VelmoraIc } from '@/services/ic'
import type { MailboxKey, MailListRow } from '@/services/ic/mail'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { isRow, putBack, type Taken } from '../shared/trashBuffer'
import { useNewMail } from '../shared/useNewMail'
import type { ShownRow } from './rowTexts'

const keptInbox = () => ownRecord<{ rows: ShownRow[] }>(keyStore.listMail)

/** The senders of a page come with one request. */
async function withSender(row: MailListRow): Promise<ShownRow> {
  const person = row.zeniId ? await loadColleague(row.zeniId) : undefined
  return { ...row, mailInfo: row.mailInfo ?? {}, dataUser: person && { fullName: person.fullName } }
}

async function loadPage(mailbox: MailboxKey, page: number, query: string) {
  const { data, totalCount } = dataOf(await VelmoraIc.getListMail(mailbox, page, query))
  const newestFirst = [...data].sort((a, b) => (b.createdAt ?? '').localeCompare(a.createdAt ?? ''))
  return { data: { data: await Promise.all(newestFirst.map(withSender)), totalCount } }
}

/** The rows of a mailbox, which follow whatever is done to a mail here or on another screen. */
export function useMailbox(mailbox: MailboxKey, query: string) {
  const list = usePagedList(page => loadPage(mailbox, page, query), [mailbox, query])

  const isInbox = mailbox === 'inbox?' && !query
  const [kept, setKept] = useState<ShownRow[]>()
  useEffect(() => {
    if (!isInbox) return
    let isWanted = true
    keptInbox().then(({ kept }) => isWanted && setKept(kept?.rows))
    return () => {
      isWanted = false
      setKept(undefined)
    }
  }, [isInbox])
  // Only new rows run this: right after a switch the rows are still those of the mailbox before.
  useEffect(() => {
    if (isInbox && list.pages) keptInbox().then(({ keep }) => keep({ rows: list.rows.slice(0, 20) }))
  }, [list.rows])

  const navigation = useNavigation()
  const change = (how: (rows: ShownRow[]) => ShownRow[]) => {
    // Whoever deletes the open mail leaves its screen at once, and that would fade away too.
    if (navigation.isFocused()) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut)
    list.setRows(how)
  }
  const drop = (ids: Id[]) => change(rows => rows.filter(row => !ids.some(id => isRow(row)({ id }))))

  useSignal(actions.mail.infoMail, ({ id, mailInfo }) =>
    list.setRows(rows =>
      rows.map(row => (isRow(row)({ id }) ? { ...row, mailInfo: { ...row.mailInfo, ...mailInfo } } : row)),
    ),
  )
  useSignal(actions.mail.deleteMail, ({ ids }) => drop(ids))
  useSignal(actions.mail.storageMail, ({ ids }) => {
    // Stars, labels and drafts are listed wherever their mail lies.
    if (['inbox?', 'sent?', 'storaged?'].includes(mailbox)) drop(ids)
    list.update()
  })
  useSignal(actions.mail.reloadDetail, list.update)
  useSignal(actions.mail.createLabels, list.update)
  useNewMail(list.update)

  const question = `${mailbox} ${query}`
  const shown = useRef<string>(undefined)
  useEffect(() => {
    shown.current = question
    return () => {
      shown.current = undefined
    }
  }, [question])
  const takeBack = (taken: Taken<ShownRow>[]) => {
    if (shown.current !== question) return false
    change(rows => putBack(taken, rows))
    return true
  }

  /** The trash is emptied while the user may have gone on to another mailbox. */
  const empty = () => {
    if (shown.current?.startsWith(`${mailbox} `)) change(() => [])
  }

  // The inbox as it was last seen stands in until its first page is there.
  const standIn =
    isInbox && list.isLoading && kept?.length ? { rows: kept, isLoading: false, isRefreshing: true } : undefined
  return { ...list, ...standIn, takeBack, empty }
}
