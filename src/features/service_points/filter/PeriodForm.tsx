import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { dayjs } from '@/core/time/day'
import { Button } from '@/kit/buttons/Button'
import { PickField } from '@/kit/fields/PickField'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { Routes } from '@/navigation/routes'
import { ServicePointDatePicker } from '../shared/ServicePointDatePicker'
import { type Days, daysOf, withEnd } from './period'

/** The two ends of a period, of which neither can pass the other. */
export function PeriodForm({ title, type, dataTime, setParams }: Routes['FilterContent']) {
  const [days, setDays] = useState(() => daysOf(dataTime))
  const [opened, setOpened] = useState<keyof Days>()
  const { from, to } = days
  const validate = (day: string) => {
    setOpened(undefined)
    const next = withEnd(days, opened ?? 'from', day)
    setDays(next.days)
    if (next.warning) ToastShow('error', next.warning)
  }
  const submit = () => {
    finish()
    setParams?.({
      type,
      listFill: [],
      dataTime: { timeFrom: dayjs(from).format(), timeTo: dayjs(to).endOf('day').format() },
    })
  }
  const end = (name: keyof Days, label: string, position: 'first' | 'last') => (
    <PickField
      label={label}
      placeholder="Chọn ngày"
      icon="calendar"
      position={position}
      text={days[name] && dayjs(days[name]).format('DD/MM/YYYY')}
      onPress={() => setOpened(name)}
    />
  )
  return (
    <Screen title={title} footer={<Button text="Xác nhận" disabled={!from || !to} onPress={submit} />}>
      <View style={styles.form}>
        <View>
          {end('from', 'Từ ngày', 'first')}
          {end('to', 'Đến ngày', 'last')}
        </View>
        <Text
          preset="App/Caption/12 - Regular"
          color={colors.text.tertiary}
          text="Lưu ý: hệ thống hỗ trợ lọc dữ liệu trong khoảng thời gian tối đa 6 tháng"
        />
      </View>
      <ServicePointDatePicker
        title={opened === 'to' ? 'Đến ngày' : 'Từ ngày'}
        isVisible={!!opened}
        value={opened && days[opened]}
        validate={validate}
        close={() => setOpened(undefined)}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({ form: { gap: 12, padding: 16, paddingTop: 12 } })
