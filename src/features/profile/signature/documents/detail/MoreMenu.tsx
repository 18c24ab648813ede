/*
 * Offers the further actions on a document and saves changes to its tags. Comments and history
 * open their own screens, downloading and cancelling go back to the parent through `onOpenModal`,
 * and tagging opens `ModalTag`. A confirmed choice goes to `postTagDetail`, which rereads the
 * document's tags, merges, writes, and then tells the parent, with an offer to undo.
 */
import { useRef } from 'react'
import { serviceOrigin } from '@/core/hosts'
import { merged } from '@/core/load/merged'
import { answerOf, dataOf, failureText, ServiceFailure } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import type { SheetHandle } from '@/kit/sheets/useSheetHandle'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import type { SignatureDocument, SignatureTag } from '@/services/hr/signatureDocument'
import type { DocumentAction } from '../rules'
import { ModalTag } from './ModalTag'

type MoreMenuProps = {
  isOpen: boolean
  onClose: () => void
  document: SignatureDocument
  canCancel: boolean
  onOpenModal: (action: DocumentAction) => void
  onTagsSaved: (tags: SignatureTag[]) => void
}

export function openComments({ id }: { id: Id }) {
  open('CommentModal', {
    idComment: `signature-${id}`,
    moduleName: 'HR',
    module: 33,
    linkUrl: `${serviceOrigin('hr')}/signature/detail/${id}?comments`,
  })
}

export function MoreMenu({ isOpen, onClose, document, canCancel, onOpenModal, onTagsSaved }: MoreMenuProps) {
  // Loaded along with the menu and not when the picker opens, so the tags may already be there by
  // then.
  const listTag = useLoad(VelmoraHr.getSignatureTags, [])
  const tagSheet = useRef<SheetHandle>(null)
  const tags = document.tags ?? []

  /** `wanted` was chosen out of `previous`. What undoes a change can't be undone in turn. */
  async function postTagDetail(wanted: SignatureTag[], previous: SignatureTag[], isUndoing = false) {
    // The document is read again just before writing, so the merge starts from the tags it has now
    // and not only from those shown in the menu. The service gets the resulting ids as one text,
    // such as "3,7".
    let chosen: SignatureTag[]
    try {
      const now = dataOf(await VelmoraHr.getDetailSignature(document.id)).tags ?? []
      chosen = merged(wanted, previous, now, ({ id }) => id)
      const answer = answerOf(await VelmoraHr.updateSignatureTag(document.id, chosen.map(({ id }) => id).join(',')))
      // Thrown so that a refusal ends in the same toast as a failed request.
      if (!answer.data?.success)
        throw new ServiceFailure((answer as { message?: string }).message || 'Có lỗi xảy ra. Vui lòng thử lại')
    } catch (caught) {
      // Leaving here means the parent hears only of tags that were really saved.
      return ToastShow('error', failureText(caught))
    }
    onTagsSaved(chosen)
    if (isUndoing) return
    ToastShow({
      type: 'info',
      message: 'Đã cập nhật nhãn',
      icon: 'tag_01',
      bottomOffset: 40,
      buttonRightTitle: 'Hoàn tác',
      // The lists change places: after going from tags 1, 2 to 1, 3, undoing wants 1, 2 out of 1,
      // 3. It takes the same path, fresh read included.
      onPressButtonRight: () => postTagDetail(previous, wanted, true),
    })
  }
  return (
    <>
      <OptionSheet
        isOpen={isOpen}
        pull="nowhere"
        onClose={onClose}
        options={[
          { title: 'Bình luận', icon: 'message_text_square', onPress: () => openComments(document) },
          { title: 'Lịch sử', icon: 'clock', onPress: () => open('historyLog', { historyLog: document.logs ?? [] }) },
          { title: 'Tải xuống', icon: 'download', onPress: () => onOpenModal('download') },
          { title: 'Gán nhãn', icon: 'tag_01', onPress: () => tagSheet.current?.onShow() },
          canCancel && {
            title: 'Hủy bỏ',
            icon: 'slash_circle',
            color: colors.labels.negative,
            onPress: () => onOpenModal('remove'),
          },
        ]}
      />
      <ModalTag
        ref={tagSheet}
        listTag={listTag}
        listTagSelected={tags}
        onChange={chosen => postTagDetail(chosen, tags)}
      />
    </>
  )
}
