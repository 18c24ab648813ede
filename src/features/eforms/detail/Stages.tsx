import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { Pressable } from '@/kit/buttons/Pressable'
import { mail } from '@/kit/icons/sets/SvgCPMail'
import { marks } from '@/kit/icons/sets/SvgCPMarks'
import { Fact } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { SectionMessage } from '@/kit/page/SectionMessage'
import { settingApp } from '@/kit/settingApp'
import { Sheet } from '@/kit/sheets/Sheet'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { type EformAction, EformActionType } from '@/services/eform/eform'
import { loadColleague } from '@/services/hr/useColleague'
import { getStatusView, momentText } from '../status'
import { StatusText } from './StatusRow'

export default function Stages({ route: { params } }: ScreenProps<'Process_Eform_Detail'>) {
  const { listProcess, data } = params
  const entries = listProcess.flatMap(({ actions }) =>
    (actions ?? []).map(action => ({ action, isAlone: actions?.length === 1 })),
  )
  const named = entries.flatMap(({ action }) => getStatusView(action).userId || [])
  const people = useLoad(async () => ({ data: await Promise.all(named.map(loadColleague)) }), [])
  const areNamesMissing = named.length > 0 && people.value?.every(person => !person)
  const [asked, setAsked] = useState<EformAction>()
  return (
    <Screen title="Các bước xét duyệt" isWhite scrolls>
      <Text
        color={colors.text.secondary}
        style={styles.form}
        text={[data.code, data.formName].filter(Boolean).join(' · ')}
      />
      {areNamesMissing && (
        <SectionMessage
          leftIcon="alert_triangle"
          info="Chưa tải được tên người xử lý."
          actions={[{ text: 'Thử lại', size: '32', onPress: people.reload }]}
          containerStyle={styles.message}
        />
      )}
      {!entries.length && <StateView title="Phiếu chưa có bước xét duyệt nào" icon="file" />}
      {entries.map((entry, index) => (
        <Entry key={index} {...entry} isLast={index === entries.length - 1} onDeadline={() => setAsked(entry.action)} />
      ))}
      <Sheet isOpen={!!asked} onClose={() => setAsked(undefined)} title="Thời hạn xử lý">
        {asked && (
          <View style={styles.deadline}>
            <Fact label="Bước" text={asked.name} />
            <Fact label="Thời hạn" text={momentText(asked.deadline)} missing="Chưa có thời hạn" />
            <Fact label="Xử lý lúc" text={momentText(asked.approved?.decidedAt)} missing="Chưa xử lý" />
          </View>
        )}
      </Sheet>
    </Screen>
  )
}

type EntryProps = { action: EformAction; isAlone: boolean; isLast: boolean; onDeadline: () => void }

function Entry({ action, isAlone, isLast, onDeadline }: EntryProps) {
  const { name, type, isDone, isCurrentWaiting, isCheckBudgetCondition, approved } = action
  const { time } = getStatusView(action)
  const trail = isDone ? settingApp.blueSky : '#D9DCE1'
  const ink = isDone || isCurrentWaiting || !isAlone ? colors.text.primary : colors.text.tertiary
  const hasDeadline = isAlone && type !== EformActionType.automatic && type !== EformActionType.administration
  return (
    <View style={styles.entry}>
      <View style={styles.rail}>
        {isCurrentWaiting ? <marks.dot_in_process color={settingApp.blueSky} /> : <marks.dot color={trail} />}
        {!isLast && <View style={[styles.line, { backgroundColor: trail }]} />}
      </View>
      <View style={styles.texts}>
        <View style={styles.title}>
          {isAlone && isCheckBudgetCondition && <mail.icon_budget color={ink} />}
          <Text preset="App/Body/16 - Semi Bold" color={ink} style={styles.name} text={name || '--'} />
        </View>
        <StatusText action={action} />
        {!!approved?.reason && <Text text={`Lý do: ${approved.reason}`} />}
        {!!time && (
          <Text
            preset="App/Caption/12 - Regular"
            color={colors.text.tertiary}
            text={isCurrentWaiting ? `Thời hạn: ${time}` : time}
          />
        )}
      </View>
      {hasDeadline && (
        <Pressable aria-label={`Thời hạn của bước ${name || '--'}`} onPress={onDeadline} style={styles.info}>
          <marks.info_eform />
        </Pressable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  form: { paddingHorizontal: 16, paddingBottom: 24 },
  message: { alignSelf: 'center', marginBottom: 24 },
  entry: { flexDirection: 'row', gap: 16, minHeight: 100, paddingHorizontal: 16 },
  rail: { width: 16, alignItems: 'center', paddingTop: 4 },
  line: { flex: 1, width: 2, marginTop: 4 },
  texts: { flex: 1, gap: 4, paddingBottom: 24 },
  title: { ...commonStyle.rowCenter, gap: 6 },
  name: { flexShrink: 1 },
  info: { ...commonStyle.center, width: 44, height: 44, marginTop: -10, marginHorizontal: -12 },
  deadline: { gap: 12, padding: 16 },
})
