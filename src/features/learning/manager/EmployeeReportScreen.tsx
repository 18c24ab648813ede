import { useState } from 'react'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { TopTabs } from '@/kit/page/TopTabs'
import type { ScreenProps } from '@/navigation/routes'
import { useSearchMode } from '../common/useSearchMode'
import { CertificateLists } from './CertificateLists'
import { SubjectLists } from './SubjectLists'

const tabs = [
  { key: 'subjects', title: 'Môn học' },
  { key: 'certificates', title: 'Chứng nhận' },
]

/** What one subordinate has learned and earned. */
export default function EmployeeReportScreen({ route }: ScreenProps<'EmployeeReportScreen'>) {
  const { zeniId, fullName } = route.params.employee
  const search = useSearchMode('Nhập mã, tên môn học để tìm kiếm')
  const [front, setFront] = useState('subjects')
  const canSearch = front === 'subjects'
  return (
    <Screen title={fullName} {...(canSearch && { bar: search.bar, right: search.button })}>
      <TabPages tabs={tabs} value={front} onChange={setFront} renderBar={bar => <TopTabs {...bar} isEven />}>
        {tab =>
          tab === 'subjects' ? (
            <SubjectLists zeniId={zeniId} textSearch={search.text} />
          ) : (
            <CertificateLists zeniId={zeniId} />
          )
        }
      </TabPages>
    </Screen>
  )
}
