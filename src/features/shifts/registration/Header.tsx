import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { durationFormat } from '@/core/time/durationFormat'
import { BarText } from '@/kit/page/BarText'
import { BackButton, BarButton, TopBar } from '@/kit/page/TopBar'
import { Sheet } from '@/kit/sheets/Sheet'
import { Skeleton } from '@/kit/states/Skeleton'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { goBack } from '@/navigation/navigate'
import { deadlineText, periodOf, secondsUntil } from './campaignTime'
import { useRegister } from './RegisterContext'
import { FactRow, SheetTitle } from './sheetParts'

const grey = colors.text.tertiary

export function ActionRow({ onInfo, onOpenPopUpCancelEdit }: Record<'onInfo' | 'onOpenPopUpCancelEdit', () => void>) {
  const { load, campagign, isEdit, setIsEdit, isExpiredRegister, disabledBtnFooter, ...store } = useRegister()
  if (isEdit && !isExpiredRegister)
    return (
      <TopBar
        left={
          <BackButton
            icon="x_close"
            disabled={store.isLoadingSubmit}
            onPress={disabledBtnFooter ? () => setIsEdit(false) : onOpenPopUpCancelEdit}
          />
        }
        right={
          <BarText
            isLast
            text={store.isLoadingSubmit ? 'Đang gửi đăng ký...' : 'Gửi đăng ký'}
            disabled={store.isLoadingSubmit}
            onPress={store.onSubmit}
          />
        }
      />
    )
  return (
    <TopBar
      left={<BackButton onPress={goBack} />}
      title="Đăng ký ca"
      side={96}
      right={
        <>
          {!!campagign.isRegisterCompleted && !isExpiredRegister && (
            <BarButton icon="edit" aria-label="Chỉnh sửa" onPress={() => setIsEdit(true)} />
          )}
          {load.value ? (
            <BarButton icon="info_circle" aria-label="Thông tin chung" onPress={onInfo} />
          ) : (
            load.isLoading && <Skeleton.Circle w={20} h={20} rounded={10} mr={14} />
          )}
        </>
      }
    />
  )
}

export function PeriodTitle({ onTimeOut }: { onTimeOut: () => void }) {
  const { load, campagign, deadline, isExpiredRegister } = useRegister()
  if (!load.value)
    return (
      load.isLoading && (
        <View style={[styles.title, styles.waiting]}>
          <Skeleton w={dimensions.width / 2} h={32} rounded={8} />
          <Skeleton w={dimensions.width / 2} h={20} rounded={8} />
        </View>
      )
    )
  const { name, days } = periodOf(campagign.campagign)
  return (
    <View style={styles.title}>
      <Text role="heading" preset="App/Heading/H1" numberOfLines={1} text={`${name} ${days}`} />
      {!!deadline && (
        <CountDownEndRegister key={deadline} deadline={deadline} isOver={isExpiredRegister} onTimeOut={onTimeOut} />
      )}
    </View>
  )
}

type CountDownProps = { deadline: string; isOver: boolean; onTimeOut: () => void }

/** Reads the clock at every tick: timers stand still while the phone sleeps. */
function CountDownEndRegister({ deadline, isOver, onTimeOut }: CountDownProps) {
  const [left, setLeft] = useState(() => secondsUntil(deadline))
  const timeOut = useEffectEvent(onTimeOut)
  useEffect(() => {
    if (!secondsUntil(deadline)) return
    const timer = setInterval(() => {
      const seconds = secondsUntil(deadline)
      setLeft(seconds)
      if (seconds) return
      clearInterval(timer)
      timeOut()
    }, 1000)
    return () => clearInterval(timer)
  }, [deadline])
  if (isOver) return <Text color={grey} text={`Hết hạn đăng ký lúc ${deadlineText(deadline)}`} />
  return (
    <Text color={grey}>
      {'Hạn đăng ký còn: '}
      <Text
        role="timer"
        preset="App/Body/14 - Semi Bold"
        color={left < 180 ? '#CF1534' : '#009130'}
        style={commonStyle.evenDigits}
        text={durationFormat(left, true)}
      />
    </Text>
  )
}

export function InfoSheet(sheet: { isOpen: boolean; onClose: () => void }) {
  const { campagign, deadline, position } = useRegister()
  const { name, days } = periodOf(campagign.campagign)
  return (
    <Sheet {...sheet} label="Thông tin chung" title={<SheetTitle title="Thông tin chung" onClose={sheet.onClose} />}>
      <FactRow icon="hourglass">{deadline ? `Hạn đăng ký ${deadlineText(deadline)}` : 'Chưa mở đăng ký'}</FactRow>
      <FactRow icon="calendar">
        {`Kỳ chia ca ${name.toLowerCase()} `}
        <Text preset="App/Body/16 - Regular" color={grey} text={days} />
      </FactRow>
      <FactRow icon="user_circle">{position?.jobtitleName || '-'}</FactRow>
      <FactRow icon="marker_pin">{position?.departmentName || '-'}</FactRow>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: 16, paddingBottom: 12, borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  waiting: { gap: 6 },
})
