import { useEffect, useRef, useState } from 'react'
import { failureText, isLost, isRefused } from '@/core/load/result'
import type { MediaItem } from '@/kit/media/mediaItem'
import { type Draft, draftToHtml, emptyDraft, htmlToDraft, tagsIn, withoutSent } from '@/record/comments/core/mentions'
import { useUnsent } from '@/record/comments/core/useUnsent'
import { isStored, uploadOrFail } from '@/services/files/upload'
import { sayOverInput } from '../commentHelpers'
import type { CommentState } from '../useComment'

/** `hasFailed`: it isn't there, and may go at the next try. */
type Writing = { draft: Draft; file?: MediaItem; hasFailed?: boolean }

const blank: Writing = { draft: emptyDraft }
const isBlank = ({ draft, file }: Writing) => !draft.value.trim() && !file
const largestFile = 25

/** What stands in the input: a new comment, or over it the one in edit. Nothing that was written gets lost. */
export function useWriting({ thread, pushComment, itemEdit, onUpdateComment }: CommentState['boxCommentProps']) {
  const [fresh, setFresh] = useState(blank)
  const [sentCount, setSentCount] = useState(0)
  const [edited, setEdited] = useState(blank)
  const [writing, setWriting] = itemEdit ? [edited, setEdited] : [fresh, setFresh]
  useEffect(() => {
    if (itemEdit) setEdited({ draft: htmlToDraft(itemEdit.content), file: itemEdit.attachments?.[0] })
  }, [itemEdit])

  const unsent = useUnsent(thread, isBlank(fresh), setFresh)

  const [uploading, setUploading] = useState<MediaItem>()
  async function upload(file: MediaItem) {
    setUploading(file)
    try {
      const [sent] = await uploadOrFail([file])
      const stored = sent && { ...sent, size: sent.size ?? file.size }
      setWriting(old => (old.file === file ? { ...old, file: stored } : old))
      return stored
    } catch (caught) {
      sayOverInput('error', failureText(caught))
    } finally {
      setUploading(old => (old === file ? undefined : old))
    }
  }

  function attach(file: MediaItem | undefined) {
    if ((file?.size ?? 0) > largestFile * 2 ** 20)
      return sayOverInput('error', `File đính kèm tối đa ${largestFile} MB.`)
    setWriting(old => ({ ...old, file }))
    if (file) upload(file)
  }

  const [saving, setSaving] = useState<typeof itemEdit>()
  const sending = useRef<Writing>(undefined)
  async function setupPushCmt() {
    if (sending.current === writing) return
    sending.current = writing
    const { draft } = writing
    if (!itemEdit) setSentCount(count => count + 1)
    // An upload that failed is tried again; the comment never goes without its file.
    const file = writing.file && (isStored(writing.file) ? writing.file : await upload(writing.file))
    if (file || !writing.file) {
      // A text that nobody touched keeps the formatting it was given on the web.
      const isUntouched = itemEdit && draft.value === htmlToDraft(itemEdit.content).value
      const text = isUntouched ? itemEdit.content : draftToHtml(draft)
      const written = { text, listTag: tagsIn(draft), listImage: file ? [file] : [], origin: file ?? draft }
      if (itemEdit) {
        setSaving(itemEdit)
        await onUpdateComment(written)
        setSaving(now => (now === itemEdit ? undefined : now))
      } else {
        setFresh(old => ({
          draft: withoutSent(old.draft, draft),
          file: old.file === file || old.file === writing.file ? undefined : old.file,
        }))
        // It may have arrived, or the comment that it answers has gone: another try isn't what is asked for.
        let hasFailed = true
        const onFailed = (caught: unknown) => {
          hasFailed = !isLost(caught) && !isRefused(caught)
        }
        if (!(await pushComment({ ...written, onFailed }))) unsent.keep({ draft, file, hasFailed })
      }
    }
    if (sending.current === writing) sending.current = undefined
  }

  const isUploading = !!uploading && uploading === writing.file
  const isSaving = !!itemEdit && saving === itemEdit
  return {
    ...writing,
    textKey: itemEdit?.id ?? sentCount,
    setDraft: (draft: Draft) => setWriting(old => ({ ...old, draft, hasFailed: old.hasFailed && !!draft.value })),
    attach,
    setupPushCmt,
    isUploading,
    isSaving,
    canSend: !isBlank(writing) && !isUploading && !isSaving,
    unsentCount: unsent.count,
  }
}
