import { useMemo } from 'react'
import { Icon } from '@/kit/icons/Icon'
import { Screen } from '@/kit/page/Screen'
import { colors } from '@/kit/tokens'
import { EExamStatus, EnumLnDExamItemType as Kind } from '@/services/ic/learning/codes'
import { ImageEssayListBackground } from '../common/Banners'
import { pointsText } from '../common/rules'
import { isQuestion } from './answers'
import type { ExamParams } from './feature'
import { ListEssayAnswer } from './questions/ListEssayAnswer'
import type { Sitting } from './sitting'

/** An exam that has been handed in. Where results may not be seen, only its essays are listed. */
export function FinishedExam({ params, sitting: { exam, attempt, items } }: { params: ExamParams; sitting: Sitting }) {
  const showsAll = attempt?.setting?.isAllowViewResult ?? params.isAllowViewResult
  const listed = useMemo(
    () => (showsAll ? items : items.filter(({ questionType }) => questionType === Kind.Essay)),
    [items, showsAll],
  )
  const facts = [
    {
      id: 1,
      title: 'Số câu đúng',
      content: `${attempt?.totalRightAnswers ?? 0}/${attempt?.totalQuestion || items.filter(isQuestion).length}`,
      icon: <Icon name="check_circle" size={24} color={colors.baseWhite} />,
    },
    {
      id: 2,
      title: 'Điểm',
      content: pointsText(attempt?.sumPoint, Math.round(attempt?.totalPoint ?? 0) || 100),
      icon: <Icon name="graduation_hat" size={24} color={colors.baseWhite} />,
    },
  ]
  return (
    <Screen title={exam.name} backIcon="x_close">
      <ListEssayAnswer
        data={listed}
        answersSelected={attempt?.results}
        viewAnswerType={params.viewAnswerType ?? attempt?.setting?.viewAnswer}
        header={
          <ImageEssayListBackground
            listData={facts}
            isWaitingEssayExam={attempt?.status === EExamStatus.waitingForExamEssay}
            containerStyle={{ marginHorizontal: 16, marginTop: 12 }}
          />
        }
      />
    </Screen>
  )
}
