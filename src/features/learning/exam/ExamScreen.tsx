import { useNavigation } from '@react-navigation/native'
import { useLoad } from '@/core/load/useLoad'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { Skeleton } from '@/kit/states/Skeleton'
import { StateView } from '@/kit/states/StateView'
import { dimensions } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { EExamStatus } from '@/services/ic/learning/codes'
import { askReload } from '../common/reload'
import { Exercise } from './Exercise'
import { FinishedExam } from './FinishedExam'
import type { ExamParams } from './feature'
import { RunningExam } from './RunningExam'
import { Deleted, loadSitting, showFailure } from './sitting'

export default function ExamScreen({ route: { params } }: ScreenProps<'ExamScreen'>) {
  return params.is_exam ? <Exam params={params} /> : <Exercise params={params} />
}

const isHandedIn = (status = 0) => status > EExamStatus.taking

function Exam({ params }: { params: ExamParams }) {
  const navigation = useNavigation()
  const load = useLoad(async () => {
    try {
      const data = await loadSitting(params)
      const { status, startTime } = data.attempt ?? {}
      // The service hands an exam in by itself when its time is over, and a lecturer marks its essays or reopens it.
      if (!startTime || (isHandedIn(status) && status !== params.statusLearningTurn)) askReload('learningTurn')
      return { data }
    } catch (caught) {
      if (caught instanceof Deleted && navigation.isFocused()) showFailure(caught)
      throw caught
    }
  }, [])
  const sitting = load.value
  if (sitting && isHandedIn(sitting.attempt?.status)) return <FinishedExam params={params} sitting={sitting} />
  const start = sitting?.attempt?.startTime
  if (start) return <RunningExam key={start} params={params} sitting={sitting} onRefused={load.reload} />
  const hasFooter = load.isLoading && !isHandedIn(params.statusLearningTurn)
  return (
    <Screen
      title={params.exam.name}
      backIcon="x_close"
      footer={hasFooter && <Skeleton w={dimensions.width_32} h={56} rounded={8} />}
    >
      <LoadView load={load}>{() => <StateView icon="clock" title="Bài thi chưa bắt đầu" />}</LoadView>
    </Screen>
  )
}
