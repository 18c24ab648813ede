import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataOf } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { Input } from '@/kit/fields/Input'
import { Icon } from '@/kit/icons/Icon'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { LoadView } from '@/kit/states/LoadView'
import { colors, commonStyle } from '@/kit/tokens'
import { finish, open } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import { noTargetShift } from '@/services/hr/shifts/shiftTicket'
import { boundActions } from '@/store'
import { type Entry, SearchDataCommon } from './SearchDataCommon'
import { shiftText } from './ticketTexts'

const shiftsIn = async (store: Entry, colleague?: Entry): Promise<Entry[]> =>
  dataOf(await VelmoraHr.shift_arrange_timeworking(store.id, colleague?.id)).map(({ id, start, end }) => ({
    id,
    name: shiftText({ startDate: start, endDate: end }, ','),
  }))

const colleaguesIn = async (store: Entry): Promise<Entry[]> =>
  dataOf(await VelmoraHr.getShiftChangeColleagues(store.id)).map(one => ({ ...one, description: one.jobtitleName }))

const noTarget = { id: noTargetShift, name: 'Không chọn ca đích' }

export default function RequestToChangeShift() {
  const [chosen, setChosen] = useState<Partial<Record<'store' | 'source' | 'colleague' | 'target', Entry>>>({})
  const { store, source, colleague, target } = chosen
  const [note, setNote] = useState('')

  const stores = useLoad(() => VelmoraHr.getShiftChangeStores(), [])
  const sources = useLoad(async () => ({ data: store ? await shiftsIn(store) : [] }), [store?.id])
  const colleagues = useLoad(async () => ({ data: store ? await colleaguesIn(store) : [] }), [store?.id])
  const targets = useLoad(
    async () => ({ data: store && colleague ? [noTarget, ...(await shiftsIn(store, colleague))] : [] }),
    [store?.id, colleague?.id],
  )

  const send = useAction(VelmoraHr.shift_arrange_tiket, {
    success: 'Gửi yêu cầu thành công.',
    onSaved: () => boundActions.handleReloadRPZKShiftRequest(true),
    onLost: () => boundActions.handleReloadRPZKShiftRequest(true),
    onDone: finish,
    // A shift that somebody has handed over meanwhile is no longer offered.
    onRefused: () => {
      sources.reload()
      targets.reload()
    },
  })
  const body = store &&
    source &&
    colleague && {
      departmentId: store.id,
      note,
      shiftId: source.id,
      shiftIdChanged: target?.id ?? noTargetShift,
      userIdChanged: colleague.id,
    }

  return (
    <Screen
      isWhite
      scrolls
      title="Tạo yêu cầu đổi ca"
      backIcon="x_close"
      right={<BarButton icon="help_circle" aria-label="Hướng dẫn" onPress={() => open('shiftRequestHelpNote')} />}
      footer={<Button text="Gửi yêu cầu" disabled={!body} isLoading={send.isBusy} onPress={() => body && send(body)} />}
    >
      <LoadView load={stores}>
        {() => (
          <>
            <SearchDataCommon
              caption="Cửa hàng"
              list={stores}
              chosen={store}
              onChoose={next => setChosen({ store: next })}
            />
            <SearchDataCommon
              caption="Ca nguồn"
              disabled={!store}
              list={sources}
              chosen={source}
              onChoose={next => setChosen({ ...chosen, source: next })}
            />
            <SearchDataCommon
              caption="Nhân viên được đổi"
              disabled={!store}
              list={colleagues}
              chosen={colleague}
              onChoose={next => setChosen({ store, source, colleague: next })}
            />
            <SearchDataCommon
              caption="Ca đích"
              disabled={!colleague}
              list={targets}
              chosen={target}
              onChoose={next => setChosen({ ...chosen, target: next })}
            />
            <View style={styles.note}>
              <Icon name="note" size={22} color={colors.labels.tertiary} />
              <Input
                multiline
                aria-label="Ghi chú"
                placeholder="Ghi chú"
                maxLength={200}
                value={note}
                onChangeText={setNote}
                style={styles.input}
              />
            </View>
          </>
        )}
      </LoadView>
      <AskBeforeLeaving when={!!(source || colleague || note.trim())} />
    </Screen>
  )
}

const styles = StyleSheet.create({
  note: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, padding: 16 },
  input: { ...commonStyle.body_16_Regular, flex: 1, minHeight: 160, paddingVertical: 0, textAlignVertical: 'top' },
})
