/*
 * Shows a document's status as a tag, with the look taken from a table by status code; a missing
 * status counts as 0.
 */
import { isSameId } from '@/core/isSameId'
import { Tag } from '@/kit/labels/Tag'
import { colors } from '@/kit/tokens'
import { E_SignatureEntityStatus as Step } from '@/services/hr/eSignatureCodes'
import type { SignatureDocument } from '@/services/hr/signatureDocument'
import { GET_TAG_GENERATE_BY_STATUS } from '../looks'

export function StatusTag({ document, zeniId }: { document: SignatureDocument; zeniId?: number }) {
  const tag = GET_TAG_GENERATE_BY_STATUS[document.status ?? 0]
  // A status without an entry in the table shows no tag at all.
  if (!tag) return null
  // A signer who rejected the document reads that they did so themselves; everybody else gets the
  // table's text for the same negative tag.
  const hasRejected = document.listOrder?.some(
    ({ user, status }) => isSameId(user?.zeniId, zeniId) && status === Step.Rejected,
  )
  return (
    <Tag
      color={tag.color}
      text={tag.color === 'negative' && hasRejected ? 'Đã từ chối' : tag.text}
      preset="App/Caption/12 - Semi Bold"
      style={tag.color === 'neutral' && { backgroundColor: colors.gray30, borderRadius: 999 }}
    />
  )
}
