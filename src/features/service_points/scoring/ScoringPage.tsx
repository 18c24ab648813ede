import { startTransition, useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { showAlert } from '@/core/messages/alert'
import { RowList } from '@/kit/lists/RowList'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { useBeforeLeaving } from '@/kit/page/useBeforeLeaving'
import { Loading } from '@/kit/states/Loading'
import { StateView } from '@/kit/states/StateView'
import { open } from '@/navigation/navigate'
import type { Routes } from '@/navigation/routes'
import type { CheckListItem } from '@/services/tasks/servicePoints/checkList'
import { evidenceRules, isCriterion, isScored } from '@/services/tasks/servicePoints/criterionRules'
import { BottomSheetCritical, type CriticalNote } from '../shared/BottomSheetCritical'
import { CriterionRow } from './CriterionRow'
import { draftKeeper } from './draft'
import { GuideSheet } from './GuideSheet'
import { giveResult, withPastDeadline } from './giveResult'
import { type Standing, sayOvertaken } from './overtaken'
import { resultOf } from './results'
import { ScoreBar } from './ScoreBar'
import { StoreLine } from './StoreLine'
import { deletesIssues, type Scoring } from './scoring'
import { scoringSession } from './session'
import { useSubmit } from './useSubmit'

type ScoringPageProps = {
  scoring: Scoring
  statusPoint?: number
  /** It comes from the device, with marks that could get lost. */
  isKept: boolean
  standing?: Standing
  losesPoints?: boolean
  params: Routes['DetailCheckPoint']
}

export function ScoringPage({ scoring, statusPoint, isKept, standing, losesPoints, params }: ScoringPageProps) {
  const [isMarked, setIsMarked] = useState(isKept)
  const [keeper] = useState(() => draftKeeper(scoring.dataDetail, statusPoint))
  const submit = useEffectEvent(() => {
    const now = session.read()
    const late = withPastDeadline(session)
    if (late) {
      return showAlert(`Thời hạn xử lý đã chọn cho "${late.name}" đã qua. Vui lòng chọn lại.`, [
        { text: 'Hủy' },
        { text: 'Chọn lại', onPress: () => giveResult(session, late.code, resultOf(late)) },
      ])
    }
    const losses = [
      deletesIssues(now) && 'Phiếu không đạt của tiêu chí nay đã đạt sẽ bị xoá, kể cả khi đã được xử lý.',
      losesPoints &&
        'Điểm được trả lại khi duyệt phiếu không đạt sẽ mất, vì tổng điểm được tính lại theo kết quả chấm.',
    ].filter(Boolean)
    if (!losses.length) return void send(now)
    showAlert(losses.join('\n'), [{ text: 'Hủy' }, { text: 'Đồng ý', onPress: () => send(now) }])
  })
  const [session] = useState(() =>
    scoringSession(scoring, {
      onChange(now) {
        keeper.keep(now)
        startTransition(() => setIsMarked(true))
      },
      onSubmit: () => submit(),
    }),
  )
  const send = useSubmit(keeper, params)
  useEffect(() => {
    if (standing === 'overtaken' || standing === 'handedOver') sayOvertaken(scoring.dataDetail, keeper, standing)
    // Only its answer got lost: the rest is done now, before anything is changed that wouldn't be sent any more.
    if (standing === 'sent') send(scoring)
  }, [standing])
  const [explained, setExplained] = useState<CriticalNote>()
  const [guided, setGuided] = useState<CheckListItem>()

  const leave = (goOn: () => void) =>
    showAlert(leaveText, [
      { text: 'Hủy' },
      {
        text: 'Xác nhận',
        isDestructive: true,
        onPress() {
          keeper.drop()
          goOn()
        },
      },
      { text: 'Để sau', onPress: goOn },
    ])
  useBeforeLeaving(isMarked || send.isBusy, leave, { survivesClosing: true })

  const { dataDetail, items } = scoring
  const [openCriterion] = useState(() => (data: CheckListItem) => {
    const { isPicture } = evidenceRules(dataDetail.templateSettings, data.settings)
    open('DetailTarget', { data, listData: items, isChecking: true, isPicture, scoring: session })
  })
  const goOn = () => {
    const criteria = session.read().items.filter(isCriterion)
    const next = criteria.find(item => !isScored(item)) ?? criteria[0]
    if (next) openCriterion(next)
  }
  return (
    <View style={styles.page}>
      <Screen
        title={dataDetail.name || 'Chấm điểm'}
        right={items.length > 0 && <BarButton icon="list_ordered" aria-label="Chấm từng tiêu chí" onPress={goOn} />}
        tools={<StoreLine checkList={dataDetail} />}
        isWhite={!items.length}
      >
        <RowList
          rows={items}
          keyOf={({ code }) => code}
          firstCount={6}
          renderRow={({ code }) => (
            <CriterionRow
              session={session}
              code={code}
              onOpen={openCriterion}
              onExplain={setExplained}
              onGuide={setGuided}
            />
          )}
          footer={items.length ? <View style={styles.end} /> : <StateView title="Phiếu chưa có tiêu chí nào" />}
        />
        {items.length > 0 && <ScoreBar session={session} onFinish={session.submit} />}
      </Screen>
      <BottomSheetCritical note={explained} close={() => setExplained(undefined)} />
      <GuideSheet criterion={guided} onClose={() => setGuided(undefined)} />
      {send.isBusy && <Loading style={styles.cover} />}
    </View>
  )
}

const leaveText =
  'Bạn có chắc chắn muốn hủy phiếu đang chấm?\nLưu ý: Các kết quả đã chấm sẽ không được lưu lại.\nNếu chọn "Để sau", bạn có thể chấm tiếp từ trang chủ.'

const styles = StyleSheet.create({
  page: { flex: 1 },
  end: { height: 16 },
  cover: { backgroundColor: 'rgba(0, 0, 0, 0.4)' },
})
