import { useState } from 'react'
import { View } from 'react-native'
import { Choices } from '@/kit/gallery/examples/switches'
import { Section } from '@/kit/gallery/parts'
import { Screen } from '@/kit/page/Screen'
import { TimeLine } from '@/kit/page/TimeLine'
import { ErrorView } from '@/kit/states/ErrorView'
import { Loading } from '@/kit/states/Loading'
import { NotPermission } from '@/kit/states/NotPermission'
import { Render } from '../widgets/controls/ButtonAccept'
import RenderTextInput from '../widgets/controls/renderTextInput'
import { NoData } from '../widgets/states/NoData'
import { NoDataList } from '../widgets/states/NoDataList'

const history = [
  { fullName: 'Lê Thu Hà', actions: 'Từ chối', time: '04/03/2031 16:20', reason: 'Thiếu ngày áp dụng' },
  { fullName: 'Trần Văn Bình', actions: 'Gửi duyệt', time: '04/03/2031 09:05' },
]

function Form() {
  const [text, setText] = useState('')
  return (
    <View style={{ padding: 15 }}>
      <RenderTextInput title="Họ tên" redItem placeHolderText="Nhập họ tên" value={text} handleTextInput={setText} />
      <RenderTextInput title="Ghi chú" value="Ca sáng" />
    </View>
  )
}

const pages = {
  NoDataList: <NoDataList typeIcon="employee" textSearch="Thử tìm tên khác" />,
  'NoDataList 2': <NoDataList text="Chưa có phiếu nào" />,
  NoData: <NoData />,
  NotPermission: <NotPermission indexScreen />,
  ErrorView: <ErrorView stringError={'Error: x is not a function\n    at draw (screen.tsx:12)'} onReload={() => {}} />,
  Loading: (
    <>
      <Loading style={{ backgroundColor: 'rgba(0, 0, 0, 0.4)' }} />
      <Render.ButtonAccept isLoading isShadow />
    </>
  ),
}

export default function OldStatesPage() {
  const [page, setPage] = useState('NoDataList')
  return (
    <Screen title="Trạng thái của màn hình cũ" scrolls isWhite>
      <Render.ButtonAccept />
      <Render.ButtonAccept title="Lưu" bgColor="" disable />
      <Render.ButtonAccept title="Đã gửi" secondaryMode />
      <Section title="TimeLine">
        <View>
          <TimeLine data={history} />
        </View>
      </Section>
      <Form />
      <Choices title="Page" values={Object.keys(pages)} value={page} onChange={setPage} />
      <View style={{ height: 600 }}>{pages[page as keyof typeof pages]}</View>
    </Screen>
  )
}
