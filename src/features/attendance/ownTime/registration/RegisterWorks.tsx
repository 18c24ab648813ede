/*
 * Loads the coming period, lets the employee pick frames across its days, and sends one
 * registration per picked frame after a confirming sheet. Selection is kept as frame keys; the
 * picked frames are derived from the loaded period on each render, so a reload or a frame that
 * closes is reflected without further bookkeeping. A footer button sets `kind`, which opens the
 * sheet; confirming runs `createWorks`, which sends, reloads and then either clears the selection
 * or leaves the refused frames picked.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataOf, failureText } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { useSelection } from '@/core/load/useSelection'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { TextArea } from '@/kit/fields/TextArea'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { Strip } from '@/kit/page/Strip'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { useAppState } from '@/store'
import { DayColumn } from './DayColumn'
import { PeriodLine } from './PeriodLine'
import { canPick, EKind, forWork, hoursOf } from './registerFrames'
import { loadPeriod, register } from './registrationCalls'

/** The employee picks time frames of the coming period, and registers them for work or as busy. */
export default function RegisterWorks() {
  const me = useAppState(state => state.app.colleague)
  // Without a usable colleague `loadPeriod` throws, so that case shows up as a failed load and not
  // as an empty period.
  const period = useLoad(async () => ({ data: await loadPeriod(me) }), [me?.id, me?.mainPosition?.departmentId])
  const picks = useSelection<string>([me?.id])
  /** What the open sheet registers. */
  const [kind, setKind] = useState<number>()
  /** By kind: a reason for being busy is no note for the manager. */
  const [notes, setNotes] = useState<Record<number, string>>({})
  // Tested against undefined, because busy is kind 0 and a truthiness test would lose its note.
  const note = (kind !== undefined && notes[kind]) || ''
  // Undefined both before a period has loaded and when it has no days; the period line and the
  // footer are left out in either case.
  const shown = period.value?.days.length ? period.value : undefined
  // A leave or midnight may have closed one since.
  const picked = shown?.days.flatMap(day => day.frames).filter(frame => picks.has(frame.key) && canPick(frame)) ?? []
  // Also false while no sheet is open, so it tells work from busy only when `kind` is set.
  const isWork = kind === EKind.work

  const createWorks = useAction(
    async (kind: number) => {
      // What is shown may be from before a registration whose answer was lost.
      const days = period.failure || period.isLoading ? (await loadPeriod(me)).days : []
      // Matched by key to pick up a registration the screen does not know of. If the shown frame
      // has no `checkShift` but the fresh one has 7, `register` updates 7 and does not create
      // another. When the list was current the map is empty and the shown frame is used.
      const known = new Map(days.flatMap(day => day.frames).map(frame => [frame.key, frame]))
      // The calls settle one by one, so a refusal does not hide what became of the others.
      // `dataOf` runs inside the callback so that whatever it throws rejects that frame alone.
      const results = await Promise.allSettled(
        picked.map(async frame => dataOf(await register(me!, known.get(frame.key) ?? frame, kind, note.trim()))),
      )
      // Also after a failure: a call whose answer was lost may have arrived, and must not create twice.
      await period.reload()
      const refusal = results.find(result => result.status === 'rejected')
      if (!refusal) return results
      // `allSettled` keeps the order of its input, and `picked` is the array this run began with,
      // so the indexes still match after the reload. With three picked and the second refused, the
      // message says 1/3.
      const failed = picked.filter((_, index) => results[index]?.status === 'rejected')
      // Frames that went through are dropped from the selection, so a second try sends just the
      // refused ones.
      picks.set(failed.map(frame => frame.key))
      return {
        error: true,
        message: `Chưa đăng ký được ${failed.length}/${picked.length} ca. ${failureText(refusal.reason)}`,
      }
    },
    {
      success: isWork
        ? 'Đăng ký ca làm việc thành công. Vui lòng chờ quản lý xét duyệt.'
        : 'Đăng ký ca bận thành công.',
      onDone: () => {
        // At once, so that the sheet keeps its words while it leaves.
        setKind(undefined)
        // This also empties `picked`, which switches off `AskBeforeLeaving`.
        picks.clear()
        // Closing the sheet without sending does not come here, so a typed note is still there
        // when the same kind is opened again.
        setNotes({})
      },
    },
  )
  const ask = (kind: number) => (picked.length ? setKind(kind) : ToastShow('error', 'Vui lòng chọn ca muốn đăng ký.'))
  const confirm = () => {
    // A note is optional for work but required for busy, and blanks alone do not count. `kind` is
    // set here because the sheet that calls this is open only while it is.
    if (isWork || note.trim()) return createWorks(kind!)
    ToastShow('error', 'Vui lòng nhập lý do bận.')
    return false
  }
  const pickedText = `${picked.length} ca (${hoursOf(picked)} giờ)`
  // Sending again sets `Status` to 1, whereas approval is read from status 2, so the employee is
  // told how many approved frames are among those picked.
  const approved = forWork(picked).filter(({ isConfirmed }) => isConfirmed).length
  const askedText = [
    isWork ? `Gửi ${pickedText} để quản lý xét duyệt.` : `Báo với quản lý rằng bạn bận ${pickedText}.`,
    approved > 0 && `Trong đó có ${approved} ca làm đã được quản lý duyệt.`,
  ]
    .filter(Boolean)
    .join(' ')

  return (
    <Screen
      title="Đăng ký ca"
      tools={shown && <PeriodLine period={shown} />}
      scrolls
      isWhite={!shown}
      onRefresh={period.reload}
      footer={
        shown && (
          <View style={styles.bar}>
            <Text preset="App/Body/14 - Semi Bold" text={`Đã chọn ${pickedText}`} />
            <View style={styles.buttons}>
              <Button text="Đăng ký bận" destructive style={styles.busy} onPress={() => ask(EKind.busy)} />
              <Button
                text="Đăng ký làm"
                style={styles.work}
                pressedStyle={styles.pressedWork}
                textStyle={styles.workText}
                onPress={() => ask(EKind.work)}
              />
            </View>
          </View>
        )
      }
    >
      <LoadView load={period}>
        {({ days }) =>
          days.length ? (
            <Strip contentContainerStyle={styles.days}>
              {days.map(day => (
                <DayColumn key={day.date} day={day} picked={picked} onPick={picks.toggle} />
              ))}
            </Strip>
          ) : (
            <StateView title="Chưa có thiết lập ca cho khoảng thời gian này. Vui lòng liên hệ quản lý của bạn để biết thêm chi tiết." />
          )
        }
      </LoadView>
      <AskBeforeLeaving when={picked.length > 0} />
      <ConfirmSheet
        isOpen={kind !== undefined}
        onClose={() => setKind(undefined)}
        title={isWork ? 'Đăng ký ca làm việc' : 'Đăng ký ca bận'}
        text={askedText}
        confirmText="Gửi đăng ký"
        disabled={!picked.length}
        onConfirm={confirm}
      >
        <TextArea
          placeholder={isWork ? 'Ghi chú' : 'Lý do bận *'}
          value={note}
          onChangeText={text => setNotes({ ...notes, [kind!]: text })}
        />
      </ConfirmSheet>
    </Screen>
  )
}

const styles = StyleSheet.create({
  days: { paddingHorizontal: 12 },
  bar: { flex: 1, gap: 8 },
  buttons: { flexDirection: 'row', gap: 12 },
  busy: { flex: 1, backgroundColor: '#FF3B30', borderColor: '#FF3B30' },
  work: { flex: 1, backgroundColor: '#4CD964', borderColor: '#4CD964' },
  pressedWork: { backgroundColor: colors.green60 },
  workText: { color: colors.text.primary },
})
