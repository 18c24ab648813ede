import { startTransition, useEffect, useState } from 'react'
import type { ExamItem } from '@/services/ic/learning/exam'
import type { AnswerSheet } from './answerSheet'
import { isQuestion, unansweredOf } from './answers'

/** What exam and exercise share: the sheet, its counts, and the list's way to a question. */
export function useAnswers(items: ExamItem[], begin: () => AnswerSheet) {
  const [sheet] = useState(begin)
  const [{ answers, unsaved }, setState] = useState(sheet.read)
  // A question shows its own answer at once; the counts around it may take a frame longer.
  useEffect(() => sheet.subscribe(() => startTransition(() => setState(sheet.read()))), [sheet])
  const [toRow, setToRow] = useState<{ index: number }>()
  const [marksMissing, setMarksMissing] = useState(false)
  const missing = unansweredOf(items, answers)
  const total = items.filter(isQuestion).length
  const goTo = (order?: number) =>
    setToRow({
      index: Math.max(
        0,
        items.findIndex(item => item.order === order),
      ),
    })
  return {
    sheet,
    answers,
    total,
    missing: missing.length,
    answered: total - missing.length,
    unsaved: items.filter(({ id }) => unsaved.has(id)),
    goTo,
    showMissing() {
      setMarksMissing(true)
      goTo(missing[0]?.order)
    },
    list: { data: items, sheet, unsaved, toRow, marksMissing },
  }
}
