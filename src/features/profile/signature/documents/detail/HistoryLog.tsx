/*
 * Shows a document's log as a timeline, newest entry first. The entries come in the route's
 * parameters; they are sorted here, and `toStep` turns each into a title, a note, a time and a
 * colour.
 */
import { View } from 'react-native'
import { dayjs } from '@/core/time/day'
import { Timeline } from '@/kit/lists/Timeline'
import { Screen } from '@/kit/page/Screen'
import { StateView } from '@/kit/states/StateView'
import { colors } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import type { SignatureLog } from '@/services/hr/signatureDocument'
import { timeText } from '../looks'

const kinds: Record<SignatureLog['action'], [did: string, color: string]> = {
  create: ['đã gửi tài liệu', colors.blue],
  sign: ['đã ký', colors.green60],
  reject: ['đã từ chối ký', colors.red60],
  remove: ['đã hủy bỏ tài liệu', colors.red60],
  remind: ['đã nhắc người ký', colors.orange60],
  tag: ['đã cập nhật nhãn', colors.gray50],
  complete: ['Tài liệu đã hoàn thành', colors.green60],
}

function toStep({ action, userName, note, createdAt }: SignatureLog) {
  // The fallback covers an action that the service sends but the table doesn't know. Without a
  // user name, the words stand alone as the title.
  const [did, color] = kinds[action] ?? ['đã cập nhật tài liệu', colors.gray50]
  return { title: userName ? `${userName} ${did}` : did, text: note, time: timeText(createdAt), color }
}

export default function HistoryLog({ route }: ScreenProps<'historyLog'>) {
  // The copy keeps `sort` and `reverse` from reordering the list held by the route. The sort keeps
  // equal times in their order, so after reversing, the later of two such entries is on top.
  const newestFirst = [...(route.params.historyLog ?? [])]
    .sort((one, other) => dayjs.utc(one.createdAt).diff(dayjs.utc(other.createdAt)))
    .reverse()
  return (
    <Screen title="Lịch sử" backIcon="x_close" scrolls isWhite>
      {newestFirst.length ? (
        <View style={{ paddingHorizontal: 16 }}>
          <Timeline steps={newestFirst.map(toStep)} />
        </View>
      ) : (
        <StateView icon="clock" title="Tài liệu chưa có hoạt động nào" />
      )}
    </Screen>
  )
}
