import { useIsFocused, useNavigation } from '@react-navigation/native'
import { useMemo, useState } from 'react'
import { dataOf } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { Button } from '@/kit/buttons/Button'
import { Screen } from '@/kit/page/Screen'
import { Sheet } from '@/kit/sheets/Sheet'
import { finish } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import { mappingData } from '../common/lessonRules'
import { askReload } from '../common/reload'
import { answerSheet } from './answerSheet'
import { exerciseResult } from './answers'
import type { ExamParams } from './feature'
import { LeaveConfirmation, MissingWarning } from './panels'
import { ListQuestion } from './questions/ListQuestion'
import { ResultView } from './questions/ResultView'
import { showFailure, unlessDeleted } from './sitting'
import { useAnswers } from './useAnswers'

/** Its answers stay on the device until they are handed in together. */
export function Exercise({ params: { exam, lesson, learning_turn } }: { params: ExamParams }) {
  const items = useMemo(() => mappingData(exam.items), [exam])
  const { sheet, total, missing, answered, showMissing, list } = useAnswers(items, answerSheet)
  const [isWarning, setIsWarning] = useState(false)
  const [result, setResult] = useState<ReturnType<typeof exerciseResult>>()
  const submit = useAction(
    async () => {
      setIsWarning(false)
      const reply = await VelmoraIc.completeLesson({
        id: learning_turn.id,
        contentItemId: lesson.itemId,
        learningTurnExam: { contentItemExamId: exam.id, results: sheet.read().answers, status: 0 },
      })
      return exerciseResult(dataOf(unlessDeleted(reply, 'exercise')).learningTurnLessons, lesson.itemId)
    },
    {
      onFailed(caught) {
        showFailure(caught)
        // Where only the answer got lost, the lesson may be passed, or locked for a while.
        askReload('learningTurn')
      },
      onSaved: () => askReload('learningTurn'),
      onDone: setResult,
    },
  )
  const { isBusy } = submit
  const navigation = useNavigation()
  const isInFront = useIsFocused()
  // A second tap would close the lesson too.
  const leave = () => navigation.isFocused() && finish()
  return (
    <Screen
      title={exam.name || lesson.name}
      backIcon="x_close"
      footer={<Button text="Nộp bài" isLoading={isBusy} onPress={() => (missing ? setIsWarning(true) : submit())} />}
    >
      <ListQuestion {...list} lessonType={lesson.type} isLocked={isBusy || !!result} />
      <MissingWarning
        isOpen={isWarning}
        missing={missing}
        isBusy={isBusy}
        onClose={() => setIsWarning(false)}
        onReview={showMissing}
        onSubmit={submit}
      />
      <Sheet isOpen={!!result && isInFront} onClose={leave} label="Kết quả bài tập">
        {result && (
          <ResultView
            {...result}
            setting={exam.setting}
            totalQuestions={total}
            onBackToLesson={leave}
            onNextToLesson={() => {
              askReload('hotNextLesson')
              leave()
            }}
          />
        )}
      </Sheet>
      <LeaveConfirmation
        when={answered > 0 && !result}
        title="Thoát bài tập?"
        text="Bạn chưa nộp bài. Nếu thoát bây giờ, các câu trả lời sẽ không được lưu."
        confirmText="Thoát"
        isBusy={isBusy}
      />
    </Screen>
  )
}
