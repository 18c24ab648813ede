/*
 * Shows the plan fields of a task form as pressable rows and, for the row pressed last, the sheet
 * in which its value is chosen. A press stores the row's key together with the `onChange` of that
 * moment: the key selects the sheet, and the stored callback takes dates, priority and labels. The
 * status sheet and the crosses on the label chips use the current `onChange` instead. A picked
 * date goes through `onSetDateTime` first, which may refuse it or drop its time.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { ToastShow } from '@/core/messages/toast'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { isLateInForm, statusChoices } from '@/services/tasks/taskRules'
import { useAppState } from '@/store'
import { LabelChips } from '../common/LabelChips'
import { endOf, planText } from '../common/planDateTime'
import { StatusIcon } from '../common/StatusIcon'
import { priorityArray, statusOf } from '../common/tables'
import type { FieldsProps } from './CreateTaskContent'
import { ChipCross, FormRow } from './FormRow'
import { type DateKey, onSetDateTime } from './formRules'

/**
 * The picker is a named export, so it is put under `default`, the shape that the module of
 * `AddTagModal` already has.
 */
const DateTimePicker = lazily(async () => ({ default: (await import('@/kit/dates/DateTimePicker')).DateTimePicker }))
const AddTagModal = lazily(() => import('./AddTagModal'))

type SheetKey = DateKey | 'status' | 'priority' | 'labels'

const dateTitles = { start_date: 'Ngày bắt đầu', end_date: 'Ngày hoàn thành' }
/**
 * Built once, outside the component, because the choices depend on nothing in the form.
 */
const priorities = priorityArray.map(({ value, label }) => ({ id: value, name: label }))

/** The fields that are chosen in a sheet: dates, status, priority and labels. */
export function PlanRows({ form, onChange, statusUpdatedAt }: FieldsProps & { statusUpdatedAt?: string | null }) {
  // May be undefined. It goes to `statusChoices`, because the statuses on offer depend on who is
  // looking as well as on the form.
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  /** What is chosen in a sheet changes the task as it was when that opened: a colleague's change may come meanwhile. */
  const [opened, setOpened] = useState<{ key: SheetKey; take: FieldsProps['onChange'] }>()
  // Kept apart from `opened`, so that closing leaves the key in place: the sheet stays mounted and
  // is told `isOpen: false` instead of vanishing from the tree.
  const [isOpen, setIsOpen] = useState(false)
  const show = (key: SheetKey) => () => {
    // The callback lies within an object, since React would call a bare function handed to a state
    // setter as an updater.
    setOpened({ key, take: onChange })
    setIsOpen(true)
  }
  // Before the first press there is no key, so no sheet is rendered and `take` is merely the
  // current `onChange`.
  const { key, take } = opened ?? { take: onChange }
  const sheet = { isOpen, onClose: () => setIsOpen(false) }

  // The order of the dates is checked against the form as it is now, while the result is written
  // through the `take` of the opening.
  const takeDate = (picked: DateKey) => (date: string, time: string) => {
    const { value, warning } = onSetDateTime(form, picked, { date, time })
    ToastShow('error', warning)
    // Value and warning can come together. With an end at 09:00, a start picked at 10:00 on the
    // same day gives a warning and that day with an empty time. A start on a later day than the
    // end gives a warning alone, and the form stays as it was.
    if (value) take({ [picked]: value })
  }

  const status = statusOf(form.status)
  // When no entry matches, the row shows neither value nor colour, and the sheet opens with
  // nothing chosen.
  const priority = priorityArray.find(({ value }) => value === form.priority)
  // Without a day there is no instant to compare, so null is passed on. A day without a time
  // stands for its last minute, not its first.
  const planEndAt = form.end_date.date ? endOf(form.end_date) : null
  return (
    <>
      <FormRow
        label={dateTitles.start_date}
        icon="calendar"
        value={planText(form.start_date)}
        onPress={show('start_date')}
      />
      <FormRow
        label={dateTitles.end_date}
        icon="calendar_check"
        value={planText(form.end_date)}
        isLate={isLateInForm({ status: form.status, planEndAt, statusUpdatedAt })}
        onPress={show('end_date')}
      />
      <FormRow
        label="Trạng thái"
        icon="circle"
        picture={<StatusIcon status={form.status} size={24} />}
        color={status.textColor}
        value={status.label}
        onPress={show('status')}
      />
      <FormRow
        label="Độ ưu tiên"
        icon="flag_01"
        color={priority?.color}
        value={priority?.label}
        onPress={show('priority')}
      />
      <FormRow
        label="Nhãn"
        icon="tag"
        hint="Thêm nhãn"
        onPress={show('labels')}
        chips={
          form.labels.length > 0 && (
            <View style={styles.labels}>
              <LabelChips
                labels={form.labels}
                renderEnd={label => (
                  <ChipCross
                    name={`nhãn ${label.name}`}
                    color={colors.baseWhite}
                    onPress={() => onChange({ labels: form.labels.filter(one => one !== label) })}
                  />
                )}
              />
            </View>
          )
        }
      />

      {(key === 'start_date' || key === 'end_date') && (
        <DateTimePicker
          key={key}
          {...sheet}
          title={dateTitles[key]}
          day={form[key].date}
          time={form[key].time}
          enableTime
          onSubmit={takeDate(key)}
          onClear={key === 'end_date' ? () => take({ end_date: { date: '', time: '' } }) : undefined}
        />
      )}
      {key === 'status' && (
        <ChoiceSheet
          {...sheet}
          title="Trạng thái"
          items={statusChoices(form, zeniId).map(id => ({ id, name: statusOf(id).label }))}
          chosen={{ id: form.status }}
          // Not as the task was when this opened: a text whose field was just left belongs to it.
          onChoose={({ id }) => onChange({ status: id })}
          renderItem={({ id, name }) => (
            <View style={styles.status}>
              <StatusIcon status={id} size={24} />
              <Text preset="App/Body/16 - Regular" text={name} />
            </View>
          )}
        />
      )}
      {key === 'priority' && (
        <ChoiceSheet
          {...sheet}
          title="Độ ưu tiên"
          items={priorities}
          chosen={priority && { id: priority.value }}
          onChoose={({ id }) => take({ priority: id })}
          onClear={() => take({ priority: null })}
        />
      )}
      {key === 'labels' && <AddTagModal {...sheet} chosen={form.labels} onChoose={labels => take({ labels })} />}
    </>
  )
}

/**
 * React Native views don't shrink by default; this lets the label chips give way to what shares
 * their row.
 */
const styles = StyleSheet.create({ status: { ...commonStyle.rowCenter, gap: 12 }, labels: { flexShrink: 1 } })
