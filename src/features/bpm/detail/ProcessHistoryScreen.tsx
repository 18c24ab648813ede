import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { formatDate } from '@/core/time/formatTime'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { type Step, Timeline } from '@/kit/lists/Timeline'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraTavro } from '@/services/tavro'
import type { ProcessLogEntry } from '@/services/tavro/handling'
import { CardProfileTavro } from '../common/CardProfileTavro'
import { Actor } from '../common/ItemCurrentAction'
import { summaryOf } from './history'

export default function ProcessHistoryScreen({ route }: ScreenProps<'ProcessHistoryScreen'>) {
  const { id, createdBy, createdAt } = route.params.data
  const log = useLoad(async () => (id ? VelmoraTavro.getProcessLog(id) : { data: [] }), [id])
  const start: Step = {
    title: 'Bắt đầu',
    icon: 'check',
    color: colors.green70,
    content: (
      <Text color={colors.text.secondary}>
        Tạo bởi <Actor zeniId={createdBy} />
        <At time={createdAt} />
      </Text>
    ),
  }
  return (
    <Screen title="Lịch sử xử lý" backIcon="x_close" isWhite scrolls tools={<View style={styles.rule} />}>
      <LoadView load={log} waiting={<RowPlaceholders count={5} />}>
        {entries =>
          entries.length ? (
            <View style={styles.list}>
              <Timeline steps={[start, ...entries.slice(1).map(stepOf)]} />
            </View>
          ) : (
            <StateView icon="history" title="Chưa có lịch sử xử lý" />
          )
        }
      </LoadView>
    </Screen>
  )
}

function stepOf(entry: ProcessLogEntry): Step {
  const title = entry.actionName
  if (entry.fromZeniIds?.length) {
    const content = (
      <Text color={colors.text.secondary}>
        <Text style={styles.medium} text="Uỷ quyền xử lý " />
        từ <Names ids={entry.fromZeniIds} /> sang <Names ids={entry.toZeniIds ?? []} /> bởi <Actor />
        <At time={entry.createdAt} />
      </Text>
    )
    return { title, icon: 'switch_horizontal', color: colors.purple70, content }
  }
  const { by, at, action, noteLabel, icon, color } = summaryOf(entry)
  const isDone = !!at || (by ?? -1) > 0
  const content = (
    <>
      <Text color={colors.text.secondary}>
        <Text color={color} style={styles.medium} text={action} />
        {isDone && ' bởi '}
        {isDone && <Actor zeniId={by} />}
        <At time={at} />
      </Text>
      {!!entry.note && (
        <View style={styles.note}>
          {!!noteLabel && <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={noteLabel} />}
          <Text text={entry.note} />
        </View>
      )}
    </>
  )
  return { title, icon, color, content }
}

const Names = ({ ids }: { ids: number[] }) =>
  ids.map((zeniId, index) => <CardProfileTavro key={zeniId} zeniId={zeniId} addComma={index < ids.length - 1} />)

const At = ({ time }: { time?: string | Date }) =>
  !!time && (
    <>
      {' lúc '}
      <Text style={styles.medium} text={formatDate(time, 'DD/MM/YYYY HH:mm:ss')} />
    </>
  )

const styles = StyleSheet.create({
  rule: { height: 2, backgroundColor: colors.separator.opaque },
  list: { paddingHorizontal: 16, paddingTop: 8 },
  medium: { fontWeight: '500' },
  note: { marginTop: 6, padding: 10, borderRadius: borderRadius.element, backgroundColor: colors.background.secondary },
})
