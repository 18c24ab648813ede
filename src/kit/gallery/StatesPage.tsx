/*
 * Shows one empty, failed, waiting or outdated state at a time, picked by a tab. The tabs are
 * derived from the keys of `states`, so a new entry there gets its tab without further work.
 */
import { useState } from 'react'
import { lottie } from '../lottie'
import { Screen } from '../page/Screen'
import { TopTabs } from '../page/TopTabs'
import { LoadView } from '../states/LoadView'
import { StateView } from '../states/StateView'
import { Text } from '../text/Text'

const load = { isLoading: false, reload: async () => {} }

/**
 * The animations are spread in last, so a `lottie` name equal to a key above would replace that
 * sample.
 */
const states = {
  empty: <StateView title="Không có phiếu chờ duyệt" text="Phiếu mới của nhân viên sẽ hiện ở đây." />,
  failed: <StateView title="Chưa tải được danh sách" failure={{ message: '' }} onRetry={() => {}} />,
  noAccess: <StateView failure={{ message: '', status: 403 }} />,
  waiting: <LoadView load={{ ...load, isLoading: true }}>{() => null}</LoadView>,
  outdated: (
    <LoadView load={{ ...load, value: 'Phép năm: 8 ngày', failure: { message: 'Không có kết nối' } }}>
      {value => <Text style={{ padding: 16 }} text={value} />}
    </LoadView>
  ),
  ...Object.fromEntries(Object.entries(lottie).map(([name, Animation]) => [name, <Animation key={name} />])),
}

const tabs = Object.keys(states).map(key => ({ key, title: key }))

export default function StatesPage() {
  // Must start as a key of `states`; an unknown key would render nothing below the tabs.
  const [state, setState] = useState('empty')
  return (
    <Screen
      title="Khi chưa có gì để xem"
      isWhite
      scrolls
      tools={<TopTabs tabs={tabs} value={state} onChange={setState} />}
    >
      {states[state as keyof typeof states]}
    </Screen>
  )
}
