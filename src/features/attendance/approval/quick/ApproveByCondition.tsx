/*
 * Approves or rejects the work of many employees at once, by conditions instead of one by one. The
 * manager sets three filters and an approval type, then confirms, and useQuickJob starts the job
 * with them and the scope from the route. While that hook reports progress, JobProgress takes the
 * place of the form and the footer only leads back to the list. A job found already running is
 * shown in the same way, without anything being chosen here.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { ChoiceField } from '@/kit/fields/ChoiceField'
import { ChoiceMark } from '@/kit/fields/ChoiceMark'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Card } from '@/kit/page/Cards'
import { Screen } from '@/kit/page/Screen'
import { SectionMessage } from '@/kit/page/SectionMessage'
import { settingApp } from '@/kit/settingApp'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { goBack } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { setupTime } from '@/services/hr/salaryPeriod'
import { periodText } from '../condition'
import { listApproveType, listIPStatus, listNoteStatus, listTimeKeeping, rejectType } from './conditions'
import { JobProgress } from './JobProgress'
import { useQuickJob } from './useQuickJob'

/**
 * Each `key` is a field of the condition state, so one map can read and write all three filters.
 * `as const` keeps the keys literal, which lets condition[key] type-check.
 */
const rows = [
  {
    key: 'timekeeppingStatus',
    label: 'Chọn giờ để duyệt',
    items: listTimeKeeping,
    position: 'first',
    Mark: Svg_v2.icon_clock_three,
  },
  { key: 'ipStatus', label: 'IP/Vị trí duyệt', items: listIPStatus, position: 'middle', Mark: Svg_v2.icon_browser },
  { key: 'noteStatus', label: 'Ghi chú', items: listNoteStatus, position: 'last', Mark: Svg_v2.subject },
] as const

export default function ApproveByCondition({ route }: ScreenProps<'ApproveByCondition'>) {
  // Opened without params, the screen takes its period from setupTime and names no departments, so
  // the card shows the text for all units.
  const { conditionParams: scope = setupTime(), scopeNames = [] } = route.params ?? {}
  // In all three lists 0 is "Tất cả", so the form opens with no filter set.
  const [condition, setCondition] = useState({ timekeeppingStatus: 0, ipStatus: 0, noteStatus: 0 })
  // Starts undefined on purpose of the checks below: the button stays disabled until a type is
  // tapped. Those checks compare with undefined because 0 is a real choice, "Nguyên ngày", and a
  // plain truth test would refuse it.
  const [approveType, setApproveType] = useState<number>()
  const [isAsking, setIsAsking] = useState(false)
  // `check` is the first look for a running job. Its failure shows a message with a retry but
  // leaves the form usable.
  const { progress, start, check } = useQuickJob()
  // Rejection shares the flow with approval. This flag switches the wording and marks the
  // confirmation as destructive.
  const isRejection = approveType === rejectType
  const deed = isRejection ? 'từ chối' : 'duyệt'
  // Sends the filters, the type and the scope as one flat object. The scope is spread last, so its
  // fields would win over any of the same name.
  const confirm = async () => {
    if (approveType !== undefined) await start({ ...condition, approveType, ...scope })
  }

  return (
    <Screen
      title="Duyệt theo điều kiện"
      backIcon="x_close"
      scrolls
      footer={
        progress ? (
          <Button text="Về danh sách" hierarchy="secondary-gray" onPress={goBack} />
        ) : (
          <Button
            text={isRejection ? 'Từ chối công' : 'Duyệt công'}
            disabled={approveType === undefined}
            onPress={() => setIsAsking(true)}
          />
        )
      }
    >
      {progress ? (
        <JobProgress {...progress} />
      ) : (
        <>
          {check.failure && (
            <SectionMessage
              leftIcon="alert_triangle"
              info={`Chưa kiểm tra được lượt duyệt đang chạy. ${check.failure.message}`}
              actions={[{ text: 'Thử lại', size: '32', onPress: check.reload }]}
              containerStyle={styles.message}
            />
          )}
          <Card title="Phạm vi">
            <Text text={periodText(scope)} />
            <Text color={colors.text.tertiary} text={scopeNames.join(' · ') || 'Tất cả đơn vị bạn duyệt công'} />
          </Card>
          <Heading text="Điều kiện duyệt" />
          <View style={styles.group}>
            {rows.map(({ key, Mark, ...field }) => (
              <View key={key} style={styles.condition}>
                <Mark color="#4E5A73" />
                <View style={styles.grows}>
                  <ChoiceField
                    {...field}
                    chosen={field.items.find(({ id }) => id === condition[key])}
                    onChoose={({ id }) => setCondition({ ...condition, [key]: id })}
                  />
                </View>
              </View>
            ))}
          </View>
          <Heading text="Kiểu duyệt" />
          <View role="radiogroup" aria-label="Kiểu duyệt" style={styles.group}>
            {listApproveType.map(({ id, name, icon }) => {
              // The icon names are literal types in listApproveType, so a name that isn't in the
              // set fails to compile.
              const Mark = Svg_v2[icon]
              return (
                <Pressable
                  key={id}
                  role="radio"
                  aria-checked={id === approveType}
                  onPress={() => setApproveType(id)}
                  style={styles.type}
                >
                  <View style={[styles.disc, id === rejectType && styles.red]}>
                    <Mark />
                  </View>
                  <Text preset="App/Body/16 - Regular" style={styles.grows} text={name} />
                  <ChoiceMark type="radio" isOn={id === approveType} />
                </Pressable>
              )
            })}
          </View>
        </>
      )}
      <ConfirmSheet
        isOpen={isAsking}
        onClose={() => setIsAsking(false)}
        title={`Xác nhận ${deed} theo điều kiện`}
        text={`Bạn đang thao tác ${isRejection ? 'từ chối công của' : 'duyệt cho'} nhiều nhân viên, vui lòng xác nhận lại và chịu trách nhiệm cho thao tác này.`}
        confirmText={`Xác nhận ${deed}`}
        isDestructive={isRejection}
        onConfirm={confirm}
      />
    </Screen>
  )
}

/**
 * Declared below the screen that uses it, which works because it is read only at render, after the
 * module has run.
 */
const Heading = ({ text }: { text: string }) => (
  <Text role="heading" aria-level={2} preset="App/Heading/H3" style={styles.heading} text={text} />
)

const styles = StyleSheet.create({
  message: { alignSelf: 'center', marginBottom: 12 },
  heading: { marginHorizontal: 16, marginBottom: 8 },
  group: { ...commonStyle.card, overflow: 'hidden' },
  condition: { ...commonStyle.rowCenter, paddingLeft: 16 },
  grows: { flex: 1 },
  type: { ...commonStyle.rowCenter, gap: 12, minHeight: 56, paddingHorizontal: 16 },
  disc: { ...commonStyle.center, width: 40, height: 40, borderRadius: 20, backgroundColor: settingApp.blue500 },
  red: { backgroundColor: '#FC625D' },
})
