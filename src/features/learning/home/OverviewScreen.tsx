/*
 * Draws the learning home in one of two forms, chosen from the route's parameters: one for
 * learners, one for lecturers. Each form starts the request for its second tab itself and hands
 * the load down as a prop, while the shared `Tabs` puts the dashboard of the given role in the
 * first tab. The list components of the second tabs are imported lazily, with row placeholders in
 * the meantime.
 */
import { type ReactNode, useState } from 'react'
import { KeepTrying, lazily, type MeanwhileProps } from '@/core/load/lazily'
import { useLoad } from '@/core/load/useLoad'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { TopTabs } from '@/kit/page/TopTabs'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import { ERoleString, type LearningRole } from '@/services/ic/learning/codes'
import { useReload } from '../common/reload'
import { GeneralInfoTabScreen } from './dashboard/GeneralInfoTabScreen'

const Waiting = (props: MeanwhileProps) => (
  <>
    <RowPlaceholders />
    <KeepTrying {...props} />
  </>
)
const ListByCategoryScreen = lazily(() => import('./lists/ListByCategoryScreen'), Waiting)
const MyRatingScreen = lazily(() => import('./lists/MyRatingScreen'), Waiting)

/** The learning home. What its second tab shows is asked for at once, and drawn when somebody goes there. */
export default function OverviewScreen({ route: { params } }: ScreenProps<'OverviewScreen'>) {
  // Either parameter may name the lecturer's form; with neither, the learner's is shown. As state,
  // the choice is made at the first render and stays, even if the parameters change later.
  const [isLecturer] = useState([params?.keyApp, params?.type].includes('lnd_lecturer'))
  return (
    <Screen title={isLecturer ? 'Tổng quan của giảng viên' : 'Tổng quan'}>
      {isLecturer ? <LecturerView /> : <LearnerView />}
    </Screen>
  )
}

function LearnerView() {
  // The load lives here and not in the list, so the request doesn't wait for the list's code or
  // for its tab to be opened.
  const categories = useLoad(() => VelmoraIc.getSubjectCategories(), [])
  useReload('dashboard', categories.reload)
  return (
    <Tabs view={ERoleString.student} secondTitle="Danh mục môn học">
      <ListByCategoryScreen categories={categories} />
    </Tabs>
  )
}

function LecturerView() {
  const ratings = useLoad(() => VelmoraIc.getSubjectRating({ IsMe: true }), [])
  return (
    <Tabs view={ERoleString.lecturer} secondTitle="Đánh giá về tôi">
      <MyRatingScreen ratings={ratings} />
    </Tabs>
  )
}

/**
 * `children` is an element made by the caller; its component renders once the tab function returns
 * it for the second key.
 */
const Tabs = ({ view, secondTitle, children }: { view: LearningRole; secondTitle: string; children: ReactNode }) => (
  <TabPages
    tabs={[
      { key: 'First', title: 'Thông tin chung' },
      { key: 'Second', title: secondTitle },
    ]}
    renderBar={bar => <TopTabs {...bar} isEven />}
  >
    {key => (key === 'First' ? <GeneralInfoTabScreen role={view} /> : children)}
  </TabPages>
)
