/*
 * Keeps which position the user is at and which ones they have signed, and derives from that the
 * marks to draw on the pages. The walk starts with `begin`, goes on with the signing and moving
 * methods, and is dropped by `onCloseViewSign`. Signing here only records item codes in local
 * state.
 */
import { useState } from 'react'
import type { PdfMark } from '@/kit/media/PdfPages'
import { colors } from '@/kit/tokens'
import type { SignatureDocument, SignatureOrder } from '@/services/hr/signatureDocument'
import { positionsOf } from '../rules'

/** The walk through the positions of the user's step. Nothing is sent before the user finishes it. */
export function useSigning(document: SignatureDocument, step: SignatureOrder | undefined, picture?: string) {
  // Undefined means that no walk is going on; closing it therefore also forgets the positions
  // signed so far.
  const [walk, setWalk] = useState<{ index: number; signed: string[] }>()
  const positions = positionsOf(document, step)
  const { index = 0, signed = [] } = walk ?? {}
  const current = positions[index]
  const isShowPosition = !!walk && !!step

  // Signs one position and moves to it. The set keeps a position that is signed twice from
  // counting twice, which would upset the comparison behind `isShowFinish`.
  const signAt = (itemCode?: string) => {
    if (!itemCode) return
    const at = positions.findIndex(position => position.itemCode === itemCode)
    setWalk({ index: at, signed: [...new Set([...signed, itemCode])] })
  }
  const own: PdfMark[] = positions.map(({ itemCode, page, x, y, width, height }) => ({
    ...{ id: itemCode, page, x, y, width, height },
    label: signed.includes(itemCode) ? 'Chữ ký của bạn' : 'Ký tại đây',
    picture: signed.includes(itemCode) ? picture : undefined,
    color: colors.blue,
    isCurrent: itemCode === current?.itemCode,
  }))
  // An updated file has these in it.
  const earlier: PdfMark[] = (document.file?.fileUrlUpdate ? [] : (document.locations ?? []))
    .filter(({ signature }) => signature)
    .map(({ itemCode, itemCodeUser, signature, page, x, y, width, height }) => ({
      ...{ id: itemCode, page, x, y, width, height },
      label: `Chữ ký của ${document.listOrder?.find(one => one.itemCode === itemCodeUser)?.user?.name ?? 'người ký'}`,
      picture: signature,
    }))

  return {
    isShowPosition,
    index,
    positionsLength: positions.length,
    signedLength: signed.length,
    isCurrentSigned: !!current && signed.includes(current.itemCode),
    isShowFinish: signed.length === positions.length,
    page: isShowPosition ? current?.page : undefined,
    marks: isShowPosition ? [...earlier, ...own] : earlier,
    begin: () => setWalk({ index: 0, signed: [] }),
    onCloseViewSign: () => setWalk(undefined),
    // Past either end there is no position, so the step is ignored: from index 0, 'previous' looks
    // up -1 and finds nothing.
    onChangePosition(way: 'next' | 'previous') {
      const next = index + (way === 'next' ? 1 : -1)
      if (positions[next]) setWalk({ index: next, signed })
    },
    // Goes to the first unsigned position, also backwards: with the first and third of three
    // signed, it goes to index 1.
    goToUnsigned: () => setWalk({ index: positions.findIndex(({ itemCode }) => !signed.includes(itemCode)), signed }),
    signAt,
    onSign: () => signAt(current?.itemCode),
    // Replaces the list instead of adding to it, so positions signed before aren't counted again.
    onSignAllPosition: () => setWalk({ index, signed: positions.map(({ itemCode }) => itemCode) }),
  }
}
