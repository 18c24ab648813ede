/*
 * The mail screen: it holds the shown mailbox, the search text and the selection, and joins the
 * list with its bars, tabs and side panel. Mailbox and query together determine what `useMailbox`
 * loads. Tabs, panel and the `draweActive` signal all change the mailbox through `show`, while
 * label changes arrive by a signal of their own. Selected rows swap the search bar for the action
 * bar and disable the tabs.
 */
import { memo, useCallback, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelection } from '@/core/load/useSelection'
import { PagedList } from '@/kit/lists/PagedList'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Screen } from '@/kit/page/Screen'
import { BackButton, BarButton } from '@/kit/page/TopBar'
import { useBeforeLeaving } from '@/kit/page/useBeforeLeaving'
import { commonStyle } from '@/kit/tokens'
import { goBack } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import { actions, boundActions, store } from '@/store'
import { useSignal } from '@/store/useSignal'
import { checkTypeMail, type Mailbox, mailboxOf, mailboxOfLabel } from '../mailboxes'
import { recountMails } from '../shared/mailActions'
import { ComposeButton, useScrolled } from './ComposeButton'
import { emptyOf } from './looks'
import { MailboxTabs } from './MailboxTabs'
import { MailRow } from './MailRow'
import type { ShownRow } from './rowTexts'
import { SelectBar } from './SelectBar'
import { SidePanel } from './SidePanel'
import { TrashBanner } from './TrashBanner'
import { useMailbox } from './useMailbox'

export default function MainScreen({ route }: ScreenProps<'Mail'>) {
  // A mailbox waiting in the store wins over the one in the route. The function runs only for the
  // first render, before the effect below clears the store's value.
  const [mailbox, setMailbox] = useState(() => store.getState().app.draweActive ?? checkTypeMail(route.params?.type))
  const [query, setQuery] = useState('')
  const [isPanelOpen, setIsPanelOpen] = useState(false)
  const list = useMailbox(mailbox.name, query)
  const selection = useSelection<Id>([mailbox.name, query])
  // Ids whose row is no longer in the list drop out, since `?? []` flattens to nothing. With ids 1
  // and 2 ticked and row 2 gone, one row is left; with both gone the selection mode ends.
  const selected = selection.ids.flatMap(id => list.rows.find(row => row.id === id) ?? [])
  const isSelecting = selected.length > 0
  /** What is ticked while a slow action runs stays. */
  const untick = () => selection.set(old => old.filter(id => !selection.ids.includes(id)))
  // The phone's back button ends the selection first.
  useBeforeLeaving(isSelecting, selection.clear)
  // The empty list keeps one function for the screen's life, so memoised rows aren't drawn again.
  // It holds the first render's `toggle`, which therefore must not rely on later values.
  const select = useCallback((row: ShownRow) => selection.toggle(row.id), [])
  const scrolled = useScrolled()
  // The list is mounted anew for another mailbox or query and starts at the top, so the compose
  // button's scroll state is set back too.
  useEffect(() => scrolled.follow(0), [mailbox.name, query])

  const reload = () => {
    recountMails()
    return list.reload()
  }
  // Choosing the mailbox that is already shown reloads it and recounts. The function changes only
  // with the name, which spares the memoised tabs.
  const show = useCallback(
    (next: Mailbox) => (next.name === mailbox.name ? reload() : setMailbox(next)),
    [mailbox.name],
  )
  // The waiting mailbox has been taken over by the state above, so it is cleared; otherwise the
  // next mount would open it again.
  useEffect(() => {
    boundActions.draweActive(null)
    recountMails()
  }, [])
  useSignal(actions.draweActive, next => {
    show(next)
    boundActions.draweActive(null)
  })
  useSignal(actions.mail.createLabels, ({ saved, deletedIds }) => {
    // The name is the same but the title may not be, so the mailbox is replaced to show a renamed
    // label.
    if (saved && mailboxOfLabel(saved).name === mailbox.name) setMailbox(mailboxOfLabel(saved))
    // The shown label no longer exists, so the inbox takes its place.
    if (deletedIds?.some(id => mailboxOfLabel({ id }).name === mailbox.name)) setMailbox(mailboxOf('inbox?'))
  })

  return (
    <Screen
      isWhite
      bar={
        isSelecting ? (
          <SelectBar rows={selected} mailbox={mailbox.name} list={list} onClear={untick} />
        ) : (
          <SearchBar query={query} onSearch={setQuery} onPanel={setIsPanelOpen} />
        )
      }
      tools={<MailboxTabs mailbox={mailbox} disabled={isSelecting} onShow={show} />}
    >
      {mailbox.name === 'trash?' && <TrashBanner canEmpty={list.rows.length > 0 && !query} onEmptied={list.empty} />}
      <PagedList
        key={`${mailbox.name} ${query}`}
        list={{ ...list, reload }}
        {...emptyOf(mailbox)}
        emptyHint={query ? `Không tìm thấy thư nào có “${query}”.` : undefined}
        endSpace={64}
        endReach={2}
        onScroll={scrolled.follow}
        renderItem={row => (
          <MailRow
            row={row}
            mailbox={mailbox.name}
            search={query}
            isSelected={selection.has(row.id)}
            isSelecting={isSelecting}
            onSelect={select}
          />
        )}
      />
      <ComposeButton scrolled={scrolled.value} />
      {isPanelOpen && <SidePanel active={mailbox.name} onShow={show} onClose={() => setIsPanelOpen(false)} />}
    </Screen>
  )
}

type SearchBarProps = { query: string; onSearch: (text: string) => void; onPanel: (isOpen: boolean) => void }

// Like the tabs and the button, it isn't drawn again for each page that comes in while the list scrolls.
const SearchBar = memo(({ query, onSearch, onPanel }: SearchBarProps) => (
  <View style={styles.bar}>
    <BackButton onPress={goBack} />
    <View style={styles.search}>
      <SearchBox value={query} onSearch={onSearch} placeholder="Tìm kiếm thư" />
    </View>
    <BarButton icon="menu_right" aria-label="Các hộp thư" onPress={() => onPanel(true)} />
  </View>
))

/**
 * The negative side margins cancel those the search box brings.
 */
const styles = StyleSheet.create({
  bar: commonStyle.rowCenter,
  // The box brings margins of its own.
  search: { flex: 1, marginHorizontal: -16, pointerEvents: 'box-none' },
})
