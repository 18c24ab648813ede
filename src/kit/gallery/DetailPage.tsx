import { useRef, useState } from 'react'
import { type ScrollViewInstance, View } from 'react-native'
import { allOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { dayjs } from '@/core/time/day'
import { finish } from '@/navigation/navigate'
import { Button } from '../buttons/Button'
import { TextArea } from '../fields/TextArea'
import { StatusBadge } from '../labels/StatusBadge'
import { AskBeforeLeaving } from '../page/AskBeforeLeaving'
import { Card } from '../page/Cards'
import { Fact } from '../page/Fact'
import { Screen } from '../page/Screen'
import { LoadView } from '../states/LoadView'
import { later } from './later'
import { longName } from './people'

/** A record from two answers, that can be pulled to load again, with a note that isn't lost by accident. */
export default function DetailPage() {
  const record = useLoad(() => allOf({ name: later(longName), time: later(dayjs().format('HH:mm:ss')) }), [])
  const [note, setNote] = useState('')
  const page = useRef<ScrollViewInstance>(null)
  return (
    <Screen
      title="Phiếu và ghi chú"
      scrolls
      scrollRef={page}
      onRefresh={record.reload}
      footer={
        <>
          <Button text="Xuống cuối" hierarchy="secondary-gray" onPress={() => page.current?.scrollToEnd()} />
          <Button text="Xong" onPress={finish} />
        </>
      }
    >
      <LoadView load={record}>
        {({ name, time }) => (
          <>
            <Card title="Thông tin chung" right={<StatusBadge text="Chờ duyệt" color="Orange" />}>
              <Fact isBeside label="Người yêu cầu" text={name} />
              <Fact isBeside label="Loại phép" text="Phép năm" />
            </Card>
            <Card>
              <Fact isBeside label="Tải lúc" text={time} />
            </Card>
          </>
        )}
      </LoadView>
      <View style={{ paddingHorizontal: 16 }}>
        <TextArea placeholder="Nhập ghi chú" value={note} onChangeText={setNote} />
      </View>
      <AskBeforeLeaving when={!!note} />
    </Screen>
  )
}
