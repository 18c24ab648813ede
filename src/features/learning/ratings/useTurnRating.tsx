import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { lazily } from '@/core/load/lazily'
import { answerOf, failureText, failureTexts } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { pause } from '@/core/time/pause'
import { VelmoraIc } from '@/services/ic'
import type { RatingQuery } from '@/services/ic/learning/rating'
import type { LearningTurn } from '@/services/ic/learning/turn'
import { askReload } from '../common/reload'
import { isClassTurn, lecturerIdOf, noDraft, type Rated, type RatingDraft, turnRatings, unratedOf } from './ratingRules'

const ModalRating = lazily(() => import('./ModalRating'))

/** A refusal counts as not rated. */
async function isRated(subjectId: string, query: RatingQuery) {
  const answer = await VelmoraIc.checkRating(subjectId, query)
  return !!answer && !answer.error && !!answer.data?.result
}

async function findUnrated(turn: LearningTurn, lecturer: RatingQuery, isOneByOne?: boolean) {
  const { subjectId = '', classroomId } = turn
  const subject = isRated(subjectId, isClassTurn(turn) ? { classroomId } : {})
  if (isOneByOne) await subject
  const found = await Promise.all([subject, isClassTurn(turn) && isRated(subjectId, { classroomId, ...lecturer })])
  return unratedOf(turn, { subject: found[0], lecturer: found[1] })
}

type Options = { isOneByOne?: boolean; onCheckFailed?: (caught: unknown) => void }

/** Asks a learner about a turn: `rating.check(turn)`, and `{rating.sheet}` in the page. */
export function useTurnRating({ isOneByOne, onCheckFailed = console.log }: Options = {}) {
  const navigation = useNavigation()
  const [asked, setAsked] = useState<{ turn: LearningTurn; parts: Rated[] }>()
  const [isOpen, setIsOpen] = useState(false)
  const [draft, setDraft] = useState(noDraft)
  // Only the latest check may ask, and none after the screen has gone.
  const latest = useRef(0)
  // Whoever has closed the question, or left the lecturer out, isn't asked again on the next reload.
  const answeredTurn = useRef<string>(undefined)
  useEffect(() => () => void latest.current++, [])

  const show = (turn: LearningTurn, parts: Rated[]) => {
    sent.current = undefined
    setAsked({ turn, parts })
    setIsOpen(true)
  }
  const close = () => {
    latest.current++
    answeredTurn.current = asked?.turn.id
    setIsOpen(false)
    setDraft(noDraft)
  }
  /** The last try, whose answer may have got lost: what has arrived must not be sent again. */
  const sent = useRef<RatingDraft>(undefined)
  async function sendRatings(turn: LearningTurn, parts: Rated[], draft: RatingDraft) {
    const earlier = sent.current
    const unrated = earlier ? await findUnrated(turn, { lecturerid: lecturerIdOf(turn) }) : parts
    const isChanged = (part: Rated) => earlier?.[part] !== draft[part] || earlier.isHidden !== draft.isHidden
    const lacksChanges = parts.some(part => !unrated.includes(part) && isChanged(part))
    const left = turnRatings(turn, unrated, draft)
    if (Object.keys(left).length) {
      // What had arrived stays as it was then.
      const arrived = earlier && parts.filter(part => !unrated.includes(part)).map(part => [part, earlier[part]])
      sent.current = { ...draft, ...Object.fromEntries(arrived ?? []) }
      answerOf(await VelmoraIc.addRatingMultiple(left))
    }
    return { lacksChanges }
  }
  const send = useAction(sendRatings, {
    onSaved: ({ lacksChanges }) => {
      if (lacksChanges) ToastShow('error', failureTexts.onlyEarlier)
      else ToastShow('success', 'Bạn vừa hoàn tất đánh giá')
      askReload('subjectDetail')
    },
    onDone: close,
    // The sheet stays, with its stars and texts: not every page can open it again.
    onFailed: caught => ToastShow('error', failureText(caught, failureTexts.usual)),
  })

  /** Opens the sheet a second later, if something is unrated and the screen is still in front. */
  async function check(turn: LearningTurn | null | undefined) {
    if (!turn?.subjectId || turn.id === answeredTurn.current) return
    const mine = ++latest.current
    try {
      const parts = await findUnrated(turn, { lecturerid: lecturerIdOf(turn) }, isOneByOne)
      if (!parts.length || turn.isOutside) return
      await pause(1000)
      if (mine === latest.current && navigation.isFocused()) show(turn, parts)
    } catch (caught) {
      if (mine === latest.current) onCheckFailed(caught)
    }
  }

  /** At the learner's wish, so at once. `onNothingLeft`: everything has been rated. */
  async function offer(turn: LearningTurn, onNothingLeft: () => void) {
    const mine = ++latest.current
    try {
      const parts = await findUnrated(turn, { lecturerId: turn.classroom?.lecturerBySubject?.lecturerId })
      if (mine !== latest.current || !navigation.isFocused()) return
      if (parts.length) show(turn, parts)
      else onNothingLeft()
    } catch (caught) {
      if (mine === latest.current) onCheckFailed(caught)
    }
  }

  const sheet = asked && (
    <ModalRating
      isOpen={isOpen}
      onClose={close}
      parts={asked.parts}
      names={{ subject: asked.turn.subjectName, lecturer: asked.turn.classroom?.lecturerBySubject?.lecturerName }}
      draft={draft}
      onChange={setDraft}
      isBusy={send.isBusy}
      onSend={() => send(asked.turn, asked.parts, draft)}
    />
  )
  return { check, offer, sheet }
}
