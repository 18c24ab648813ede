/*
 * Lists the documents of one tab, with filters, counts and the multiple choice. A tap on a filter
 * changes what `useDocuments` loads; the ticks are kept as ids and matched against the loaded rows
 * on each render. Actions from a swipe, the bar or the signing sheet end up in `work.start`, apart
 * from a batch signing, which first needs the user's own signature. Whether the user is choosing
 * comes from outside and is switched off through the store.
 */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { useLoad } from '@/core/load/useLoad'
import { useSelection } from '@/core/load/useSelection'
import { ToastShow } from '@/core/messages/toast'
import { Chip } from '@/kit/labels/Chip'
import { PagedList } from '@/kit/lists/PagedList'
import { Strip } from '@/kit/page/Strip'
import { open } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import { E_SignatureGenerateStatus as Status, E_SignatureEntityStatus as Step } from '@/services/hr/eSignatureCodes'
import { actions, boundActions, useAppState } from '@/store'
import { useSignal } from '@/store/useSignal'
import type { KeyTab } from '../feature'
import { isSignatureKnown, type OwnSignatureLoad } from '../own/useOwnSignature'
import { type DocumentAction, displayOf, isRunning } from '../rules'
import { useDocumentActions } from '../useDocumentActions'
import { ItemSignature, loadingItems } from './ItemSignature'
import { paths, useDocuments } from './useDocuments'

/**
 * Both are rendered only once the multiple choice needs them, so a user who just reads the list
 * does without them.
 */
const BatchBar = lazily(() => import('./BatchBar'))
const ModalSignAll = lazily(() => import('./ModalSignAll'))

/**
 * No status gives the empty string, which stands for all documents and is also the filter at the
 * start. The `??` keeps a status of 0 as '0', apart from it.
 */
const entry = (name: string, status?: number) => ({ name, paramTagFilter: String(status ?? '') })
/**
 * The signer's tab filters by the state of a step, the sender's by the state of the whole
 * document, so the codes come from two different enums.
 */
const filters = {
  needSigning: [
    entry('Tất cả'),
    entry('Chờ tôi ký', Step.Processing),
    entry('Chưa đến lượt', Step.WaitProcessing),
    entry('Đã ký', Step.Completed),
    entry('Đã từ chối', Step.Rejected),
    entry('Dừng ký', Step.Closed),
  ],
  sent: [
    entry('Tất cả'),
    entry('Đang xử lý', Status.Processing),
    entry('Hoàn thành', Status.Completed),
    entry('Bị từ chối', Status.Rejected),
    entry('Đã hủy bỏ', Status.Closed),
  ],
}

const emptyHints = {
  needSigning: 'Tài liệu được gửi cho bạn ký sẽ hiện ở đây.',
  sent: 'Tài liệu bạn gửi cho người khác ký sẽ hiện ở đây.',
}

/**
 * Only switches the mode off in the store; the ticks are cleared by the effect in `List` that
 * watches `isChoosing`.
 */
export function onHideMultiple() {
  boundActions.signature.setIsChooseMultiple(false)
}

type ListProps = { keyTab: KeyTab; isChoosing: boolean; signature: OwnSignatureLoad; onNoSignature: () => void }

export function List({ keyTab, isChoosing, signature, onNoSignature }: ListProps) {
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  const [filter, setFilter] = useState('')
  const list = useDocuments(keyTab, filter, '')
  // Asks for the counts in the order of the filters, because each chip finds its count by its
  // index. Both must be built from the same array.
  const getTotalCountTag = () =>
    VelmoraHr.getSignatureTabPagingCount(
      paths[keyTab],
      filters[keyTab].map(one => one.paramTagFilter),
    )
  const counts = useLoad(getTotalCountTag, [])
  useSignal(actions.signature.setIsReloadList, counts.reload)
  // An action can move a document to another filter, so the rows and the counts are loaded again
  // together.
  const reload = async () => {
    await Promise.all([list.reload(), counts.reload()])
  }

  const selection = useSelection([filter])
  // Only documents with more than one action can be ticked, the same condition as in the row.
  const choosable = list.rows.filter(document => displayOf(document, zeniId, keyTab).actions.length > 1)
  // Without those that a colleague has ended since they were ticked.
  const chosen = choosable.filter(({ id }) => selection.has(id))
  // Undefined until the sheet is first wanted.
  const [isSigningAll, setIsSigningAll] = useState<boolean>()
  const work = useDocumentActions(choosable, onHideMultiple)
  // Runs whenever the mode ends, by whichever way, so that the next choice starts empty. `isOpen
  // && false` closes an open sheet but leaves undefined as it is, so a sheet that was never wanted
  // isn't mounted here.
  useEffect(() => {
    if (isChoosing) return
    selection.clear()
    setIsSigningAll(isOpen => isOpen && false)
  }, [isChoosing])

  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined)
  // Leaving the page within the three seconds stops the timer, or the set-up would open over
  // whatever the user went to.
  useEffect(() => () => clearTimeout(leaving.current), [])
  // Takes the action of the bar for all ticked documents. Everything but signing starts at once;
  // signing goes on to the checks of the signature below.
  const onOpenModal = (action: DocumentAction) => {
    // Ends the mode before the download starts. `chosen` still holds the ticked documents of this
    // render, so they are passed on all the same.
    if (action === 'download') onHideMultiple()
    // Finished documents may be ticked too, but nobody is left to remind there: of three chosen
    // with one finished, two are passed on.
    if (action === 'remind') return work.start(action, chosen.filter(isRunning))
    if (action !== 'sign') return work.start(action, chosen)
    // Stops here unless the signature is known, so that a missing value isn't taken for a user
    // without a signature.
    if (!isSignatureKnown(signature)) return
    if (signature.value?.own) return setIsSigningAll(true)
    ToastShow('error', 'Chưa có thông tin chữ ký. Hệ thống sẽ chuyển sang trang tạo chữ ký trong 3 giây.', false, 3000)
    // A second press starts the three seconds anew instead of opening the set-up twice.
    clearTimeout(leaving.current)
    leaving.current = setTimeout(onNoSignature, 3000)
  }
  // Passes the id and not the row, along with the tab from which the document is seen.
  const openDetail = ({ id }: { id: number }) => open('DetailSignatureStack', { id, keyTab })

  return (
    <View style={styles.page}>
      <Strip style={styles.strip} contentContainerStyle={styles.filters}>
        {filters[keyTab].map(({ name, paramTagFilter }, index) => (
          <Chip
            key={name}
            text={name}
            count={counts.value?.[index]}
            showsZero
            state={paramTagFilter === filter ? 'active' : 'default'}
            onPress={() => setFilter(paramTagFilter)}
          />
        ))}
      </Strip>
      <PagedList
        list={{ ...list, reload }}
        waiting={loadingItems}
        emptyIcon="file_check"
        emptyText="Chưa có tài liệu nào"
        emptyHint={emptyHints[keyTab]}
        renderItem={item => (
          <ItemSignature
            {...{ item, zeniId, keyTab, isChoosing }}
            isSelected={chosen.includes(item)}
            onSelected={({ id }) => selection.toggle(id)}
            onNavigateDetail={openDetail}
            onAction={(action, document) => work.start(action, [document])}
          />
        )}
      />
      {isChoosing && (
        <BatchBar
          keyTab={keyTab}
          chosen={chosen}
          isBusy={work.isBusy}
          isAll={chosen.length > 0 && chosen.length >= choosable.length}
          onAll={isAll => selection.set(isAll ? choosable.map(({ id }) => id) : [])}
          onOpenModal={onOpenModal}
        />
      )}
      {isSigningAll !== undefined && (
        <ModalSignAll
          isOpen={isSigningAll}
          onClose={() => setIsSigningAll(false)}
          documents={chosen}
          signature={signature.value?.own?.signature}
          isBusy={work.isBusy}
          onSign={() => work.start('sign', chosen)}
          onGoDetail={openDetail}
        />
      )}
      {work.sheet}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  strip: { flexGrow: 0, flexShrink: 0 },
  filters: { gap: 8, paddingHorizontal: 16, paddingVertical: 10 },
})
