import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { toggled } from '@/core/toggled'
import { Button } from '@/kit/buttons/Button'
import { Chip } from '@/kit/labels/Chip'
import { PagedList } from '@/kit/lists/PagedList'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import { setupTime, useBeginDay } from '@/services/hr/salaryPeriod'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import {
  type Condition,
  chosenIn,
  filterKeys,
  isSameCondition,
  keepCondition,
  openingCondition,
  periodText,
  queryOf,
  scopeOf,
  withChoice,
} from './condition'
import { DayRow } from './DayRow'
import { mapListFrames } from './dayGroups'
import { useApprovalData } from './useApprovalData'

const title = 'Duyệt công'

export default function ApprovedWork() {
  // Asked for now, so that the screens behind this one open at once.
  useApprovalData()
  const known = useBeginDay()
  return known ? <WorkToApprove {...known} /> : <Screen title={title} />
}

function WorkToApprove({ beginDay }: { beginDay?: number }) {
  const usual = setupTime(beginDay)
  const [chosen, setChosen] = useState(() => openingCondition(usual))
  const condition: Condition = { ...usual, ...chosen }
  const [openDates, setOpenDates] = useState<string[]>([])
  const query = queryOf(condition)
  const days = useLoad(
    async () => ({ data: mapListFrames(dataOf(await VelmoraHr.getListFramesWorks(query)).data ?? []) }),
    [JSON.stringify(query)],
  )
  useSignal(actions.approvedWork.getApprovedWorkStatus, days.reload)
  useSignal(actions.approvedWork.getUploadWorkListStatus, days.reload)
  useSignal(actions.approvedWork.getQuickApproveReload, days.reload)

  const onApply = (next: Condition) => {
    keepCondition(next)
    setChosen(chosenIn(next, usual))
  }
  const openFilter = () => open('FilterScreenWork', { condition, usual, onApply })
  const toggle = (date: string) => setOpenDates(dates => toggled(dates, date))
  const approveByCondition = () =>
    condition.employeeIds
      ? ToastShow('error', 'Không thể duyệt theo điều kiện cho một nhân viên. Vui lòng bỏ lọc nhân viên.')
      : open('ApproveByCondition', {
          conditionParams: scopeOf(condition),
          scopeNames: filterKeys.flatMap(key => condition[key]?.name ?? []),
        })

  const isMarked = !isSameCondition(condition, usual)
  return (
    <Screen
      title={title}
      right={
        <View style={commonStyle.rowCenter}>
          <BarButton icon="plus" aria-label="Tạo công" onPress={() => open('CreateNewWorks')} />
          <View>
            <BarButton
              icon="settings_04"
              aria-label={isMarked ? 'Bộ lọc (đang lọc)' : 'Bộ lọc'}
              color={isMarked ? colors.blue : undefined}
              onPress={openFilter}
            />
            {isMarked && <View style={styles.mark} />}
          </View>
        </View>
      }
      tools={
        <View style={styles.chips}>
          <Chip iconName="calendar" text={periodText(condition)} longest={30} isSuffix onPress={openFilter} />
          {filterKeys.map(
            key =>
              condition[key] && (
                <Chip
                  key={key}
                  state="active"
                  text={condition[key].name}
                  iconSuffix="x_close"
                  onPress={() => onApply(withChoice(condition, key))}
                />
              ),
          )}
        </View>
      }
      footer={<Button text="Duyệt theo điều kiện" disabled={!days.value?.length} onPress={approveByCondition} />}
    >
      <PagedList
        list={days}
        keyOf={day => day.checkin}
        emptyText="Không tìm thấy dữ liệu ca"
        emptyHint="Công của nhân viên trong khoảng thời gian này sẽ hiện ở đây."
        renderItem={day => (
          <DayRow day={day} isOpen={openDates.includes(day.checkin)} onToggle={() => toggle(day.checkin)} />
        )}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16, paddingTop: 4, paddingBottom: 12 },
  mark: {
    position: 'absolute',
    top: 8,
    left: 6,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: colors.blue,
    pointerEvents: 'none',
  },
})
