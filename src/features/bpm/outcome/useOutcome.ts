import { useRef, useState } from 'react'
import { Keyboard } from 'react-native'
import { type ApiResult, dataOf, failureTexts, ServiceFailure } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { pause } from '@/core/time/pause'
import { open } from '@/navigation/navigate'
import { VelmoraTavro } from '@/services/tavro'
import type { BudgetCheckResult } from '@/services/tavro/budget'
import { EBMSCheckBudgetResponseCode, EBMSFormAction } from '@/services/tavro/enums'
import type { FormValidationError } from '@/services/tavro/form'
import type { ConcurrencyWarning, FormHandlingRequest, FormHandlingResult } from '@/services/tavro/handling'
import type { FormSession } from '../engine/session'
import { isInSight } from '../engine/useForm'
import type { NextStep } from './confirmers'

/** The form, and what the user has answered to the service's objections so far. */
export type Answers = Omit<FormHandlingRequest, 'actionIds' | 'note'>

/** What the user is being asked. At most one of the three is set. */
type Question = {
  nextStep?: NextStep
  budget?: BudgetCheckResult
  /** The budget was only looked at: there is nothing to go on with. */
  isTrial?: boolean
  warnings?: ConcurrencyWarning[]
}

type Sending = {
  /** Nothing while the form loads. */
  session: FormSession | undefined
  post: (answers: Answers) => Promise<ApiResult<{ data: FormHandlingResult }>>
  /** A request has ended, however. */
  onAnswered?: () => void
  /** The form has gone through. Runs also when the user has left. */
  onSaved?: () => void
  /** The same, only while the screen is open. */
  onDone?: () => unknown
  /** The service has said no: the form may stand elsewhere by now. */
  onRefused?: () => unknown
  /** The answer got lost: it may have gone through. */
  onLost?: () => unknown
  /** Errors were marked in the form. */
  onMarked?: (first: FormValidationError) => void
}

/** For a value that belongs to a former choice. */
export const outdatedText = 'Chưa tải được dữ liệu của trường này. Vui lòng thử lại.'

/** For one sheet to leave before the next comes. */
export const sheetTime = 315

/** For errors that are marked nowhere, since their fields aren't this user's to see. */
export function unseenText(session: FormSession | undefined, errors: FormValidationError[]) {
  const names = new Set(errors.flatMap(({ controlId }) => session?.control(controlId)?.name ?? []))
  if (!names.size) return failureTexts.usual
  return `Phiếu còn thông tin chưa hợp lệ: ${[...names].join(', ')}. Vui lòng liên hệ người phụ trách quy trình.`
}

const hasGoneThrough = (result: FormHandlingResult) =>
  !result.needToSelectConfirmer && !result.isCostControlError && !result.errors?.length && !result.warnings?.length

/**
 * Sends a form, new or handled, until the service has no objection left; `OutcomeSheets` asks the user about each.
 * The service remembers nothing in between, so every request brings all the answers of the attempt.
 */
export function useOutcome({ session, post, onAnswered, onSaved, onDone, onRefused, onLost, onMarked }: Sending) {
  const [asked, setAsked] = useState<{ session?: FormSession; question?: Question }>({})
  // A form that has come anew stands elsewhere: what was asked about the old one is over.
  const question = asked.session === session ? asked.question : undefined
  const setQuestion = (question?: Question) => setAsked({ session, question })
  const answers = useRef<Answers>(undefined)

  const send = useAction(
    async (more: Partial<Answers>) => {
      Keyboard.dismiss()
      answers.current = { ...answers.current!, ...more }
      return { data: dataOf(await post(answers.current).finally(onAnswered)) }
    },
    {
      onRefused,
      onLost,
      onSaved: ({ data }) => hasGoneThrough(data) && onSaved?.(),
      async onDone({ data }) {
        session?.setErrors([])
        session?.setErrorBudget()
        setQuestion(undefined)
        if (data.needToSelectConfirmer) {
          await pause(sheetTime)
          setQuestion({ nextStep: data })
        } else if (data.isCostControlError) {
          const budget = data.costControlResponse
          if (!budget || budget.responseCode === EBMSCheckBudgetResponseCode.success) {
            throw new ServiceFailure(failureTexts.usual)
          }
          setQuestion({ budget })
        } else if (data.errors?.length) {
          session?.setErrors(data.errors)
          const marked = data.errors.find(error => session && isInSight(session, error))
          if (!marked) throw new ServiceFailure(unseenText(session, data.errors))
          onMarked?.(marked)
        } else if (data.warnings?.length) setQuestion({ warnings: data.warnings })
        else await onDone?.()
      },
    },
  )

  const isCreating = session?.variant === 'creating'
  const checkBudget = useAction(
    async () => {
      if (!session) throw new ServiceFailure(failureTexts.usual)
      await session.flush()
      const data = dataOf(
        await VelmoraTavro.getBudgetChecking({
          form: session.snapshot(),
          formAction: isCreating ? EBMSFormAction.create : EBMSFormAction.confirm,
          getRecordsTable: true,
          skipValidateDeadline: true,
          validateDeadlineOnly: false,
          ...(isCreating && { isCreateForm: true }),
        }),
      )
      const isPassed = data.responseCode === EBMSCheckBudgetResponseCode.success
      // The menu that it was asked from is still leaving.
      if (isPassed && !isCreating) await pause(500)
      return { data, isPassed }
    },
    {
      failure: failureTexts.usual,
      onDone({ data, isPassed }) {
        session?.setErrorBudget()
        if (isPassed) open(isCreating ? 'BudgetCheckedScreen' : 'BudgetCheckingScreen', { data })
        else setQuestion({ budget: data, isTrial: true })
      },
    },
  )

  return {
    session,
    question,
    isBusy: send.isBusy,
    /** A new attempt, with the form as it now is. */
    start: () =>
      send({
        form: session?.snapshot(),
        isSkipGenerateConfirmerForNextStep: false,
        isIgnoreCheckBudgetWarning: false,
        isSkipWarning: false,
      }),
    goOn: send,
    close: () => !send.isBusy && setQuestion(undefined),
    checkBudget,
    onMarked,
  }
}

export type Outcome = ReturnType<typeof useOutcome>
