import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { LoadView } from '@/kit/states/LoadView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { CampaignCalendar } from './CampaignCalendar'
import { registeredHours } from './entries'
import { ActionRow, InfoSheet, PeriodTitle } from './Header'
import { RegisterContextStore, useRegisterStore } from './RegisterContext'

export default function ShiftRegister({ route }: ScreenProps<'rpzkShiftRegister'>) {
  const store = useRegisterStore(route.params?.shiftTicketId)
  const { load, campagign, deadline, isExpiredRegister } = store
  const [sheet, setSheet] = useState<'info' | 'submit' | 'cancelEdit' | 'expired'>()
  const opening = (name: typeof sheet) => ({
    isOpen: sheet === name,
    onClose: () => setSheet(shown => (shown === name ? undefined : shown)),
  })
  const reload = () => {
    setSheet(undefined)
    store.refreshCampaign()
  }
  const hours = registeredHours(campagign.registerDay)
  const maySend = !isExpiredRegister && !campagign.isRegisterCompleted
  // The planner was quicker: nothing is left to send.
  if (sheet === 'submit' && !store.isLoadingSubmit && (!maySend || store.disabledBtnFooter)) setSheet(undefined)

  return (
    <RegisterContextStore value={store}>
      <Screen
        isWhite
        bar={<ActionRow onInfo={() => setSheet('info')} onOpenPopUpCancelEdit={() => setSheet('cancelEdit')} />}
        tools={<PeriodTitle onTimeOut={() => setSheet('expired')} />}
        footer={
          !!deadline && (
            <View style={styles.footer}>
              <Text color={colors.text.tertiary}>
                {'Tổng số giờ đã đăng ký trong kỳ: '}
                <Text preset="App/Body/14 - Semi Bold" text={`${hours} giờ`} />
              </Text>
              {maySend && (
                <Button text="Gửi đăng ký" disabled={store.disabledBtnFooter} onPress={() => setSheet('submit')} />
              )}
            </View>
          )
        }
      >
        <LoadView load={load} waiting={<ActivityIndicator aria-label="Đang tải" style={commonStyle.flexCenter} />}>
          {() =>
            deadline ? (
              <CampaignCalendar campaign={campagign.campagign!} />
            ) : (
              <View style={[commonStyle.flexCenter, styles.closed]}>
                {Svg_v2.Icon_Add_Appoinment()}
                <Text preset="App/Body/16 - Regular" color={colors.text.secondary} text="Chưa mở đăng ký" />
              </View>
            )
          }
        </LoadView>
        <InfoSheet {...opening('info')} />
        <ConfirmSheet
          {...opening('submit')}
          title="Gửi đăng ký ca?"
          text={`Bạn đã đăng ký ${hours} giờ trong kỳ. Sau khi gửi, bạn vẫn có thể chỉnh sửa đến khi hết hạn đăng ký.`}
          confirmText="Gửi"
          onConfirm={store.onSubmit}
        />
        <ConfirmSheet
          {...opening('cancelEdit')}
          title="Bỏ các thay đổi?"
          text="Đăng ký của bạn sẽ trở về như lần gửi gần nhất."
          cancelText="Sửa tiếp"
          confirmText="Bỏ thay đổi"
          isDestructive
          onConfirm={() => store.setIsEdit(false)}
        />
        <Sheet isOpen={sheet === 'expired'} onClose={reload} title="Hết hạn đăng ký">
          <Text
            color={colors.text.tertiary}
            style={styles.expired}
            text="Thời hạn đăng ký đã kết thúc. Vui lòng tải lại trang."
          />
          <SheetFooter>
            <Button text="Tải lại" onPress={reload} />
          </SheetFooter>
        </Sheet>
        <AskBeforeLeaving when={store.hasChanges} />
      </Screen>
    </RegisterContextStore>
  )
}

const styles = StyleSheet.create({
  footer: { flex: 1, gap: 8 },
  closed: { gap: 12, paddingBottom: 80 },
  expired: { textAlign: 'center', paddingHorizontal: 16, paddingBottom: 12 },
})
