import { useState } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { FilterButton } from '@/kit/lists/FilterButton'
import type { Filter } from '@/kit/lists/filterLines'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { VelmoraTask } from '@/services/tasks'
import { ChoiceBar } from './ChoiceBar'
import { periodOf } from './reportRules'
import { TabProjectScreen, TabStaffScreen, TabTaskScreen } from './tabs'

const tabs = [
  { key: 'project', title: 'Dự án' },
  { key: 'staff', title: 'Nhân viên' },
  { key: 'task', title: 'Công việc' },
] as const

const lines = { period: { title: 'Thời gian', isPeriod: true } } as const

export default function TaskReportScreen() {
  const [filter, setFilter] = useState<Filter<typeof lines>>({})
  const [chosenId, setChosenId] = useState<string>()
  const projects = useLoad(VelmoraTask.getAllProject, [])
  const period = periodOf(filter.period)
  return (
    <Screen title="Báo cáo công việc" isWhite right={<FilterButton lines={lines} value={filter} onApply={setFilter} />}>
      <TabPages tabs={tabs}>
        {tab =>
          tab === 'task' ? (
            <TabTaskScreen period={period} />
          ) : (
            <LoadView load={projects}>
              {all => {
                const project = all.find(({ id }) => id === chosenId) ?? all[0]
                const Tab = tab === 'project' ? TabProjectScreen : TabStaffScreen
                const items = all.map(({ id, name }) => ({ id, name }))
                return (
                  <>
                    <ChoiceBar title="Dự án" items={items} chosen={project} onChoose={({ id }) => setChosenId(id)} />
                    {project ? (
                      <Tab projectId={project.id} period={period} />
                    ) : (
                      <StateView icon="pie_chart" title="Chưa có báo cáo" text="Hãy tạo hoặc tham gia một dự án." />
                    )}
                  </>
                )
              }}
            </LoadView>
          )
        }
      </TabPages>
    </Screen>
  )
}
