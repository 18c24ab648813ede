import { useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { searchASCII } from '@/core/text/foldText'
import { dayjs } from '@/core/time/day'
import { Button } from '@/kit/buttons/Button'
import { WheelCalendar } from '@/kit/dates/WheelCalendar'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { SectionMessage } from '@/kit/page/SectionMessage'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import type { IdentityRecord } from '@/services/hr/signature'
import { boundActions } from '@/store'
import { useGetDataSource } from '../../useGetDataSource'
import { ItemRender } from './ItemRender'
import {
  cardTypes,
  confirmed,
  type FormRow,
  faultOf,
  formRows,
  INIT_INFO_ID_CARD,
  sexes,
  typeRow,
} from './identityForm'
import { StepHeading } from './StepHeading'

type Key = FormRow['keyRender']

/** The other choices are kept by name. */
const isKeptById = (key: Key) => key === 'issuePlaceId' || key === 'type'

export default function ConfirmInfo({ route }: ScreenProps<'confirmInfo'>) {
  const { listPlace, listCountry, hasFailed, isLoading, reload } = useGetDataSource()
  const [read] = useState<IdentityRecord>({ ...INIT_INFO_ID_CARD, ...route.params })
  const [form, setForm] = useState(read)
  const [active, setActive] = useState<FormRow>()
  const [picker, setPicker] = useState<'date' | 'select'>()
  const [wheels, setWheels] = useState('')
  const [query, setQuery] = useState('')

  const rows = form.frontImageUrl ? formRows : [typeRow, ...formRows]
  const lists: { [key in Key]?: { id: string | number; name: string }[] } = {
    type: cardTypes,
    sex: sexes,
    nationality: listCountry,
    issuePlaceId: listPlace,
  }
  const chosenOf = (key: Key) =>
    lists[key]?.find(({ id, name }) => (isKeptById(key) ? isSameId(id, form[key]) : name === form[key]))
  const change = (key: Key, value: string | number) => setForm(known => ({ ...known, [key]: value }))
  const closePicker = () => setPicker(undefined)
  const activate = (row: FormRow) => {
    setActive(row)
    if (row.typeRender !== 'date' && row.typeRender !== 'select') return
    Keyboard.dismiss()
    setPicker(row.typeRender)
    if (row.typeRender === 'date')
      setWheels(String(form[row.keyRender]).replaceAll('-', '/') || dayjs().format('DD/MM/YYYY'))
  }
  const goOn = () => {
    Keyboard.dismiss()
    boundActions.signature.setDataCreate(confirmed(form))
    open('usingAgree')
  }

  const fault = faultOf(form)
  const key = active?.keyRender ?? 'fullName'
  const isPlace = key === 'issuePlaceId'
  return (
    <Screen scrolls footer={<Button text="Tiếp tục" disabled={!!fault} onPress={goOn} />}>
      <AskBeforeLeaving when={rows.some(({ keyRender }) => form[keyRender] !== read[keyRender])} />
      <StepHeading title="Xác nhận thông tin" text="Đối chiếu với giấy tờ của bạn, chạm vào dòng chưa đúng để sửa" />
      {hasFailed && (
        <SectionMessage
          leftIcon="alert_triangle"
          info="Chưa tải được danh sách nơi cấp và quốc tịch."
          actions={[{ text: 'Thử lại', size: '32', onPress: reload }]}
          containerStyle={styles.message}
        />
      )}
      <View style={styles.card}>
        {rows.map((row, place) => (
          <ItemRender
            key={row.keyRender}
            {...row}
            value={isKeptById(row.keyRender) ? (chosenOf(row.keyRender)?.name ?? '') : String(form[row.keyRender])}
            isBorder={place < rows.length - 1}
            keyActive={active?.keyRender}
            onChangeKeyActive={() => activate(row)}
            onChangeText={change}
          />
        ))}
      </View>
      {!!fault && <Text preset="App/Body/14 - Regular" color={colors.red70} style={styles.fault} text={fault} />}

      <Sheet isOpen={picker === 'date'} onClose={closePicker} title={active?.nameField} pull="top">
        <WheelCalendar value={wheels} reach={[60, 60]} onChange={setWheels} />
        <SheetFooter>
          <Button
            text="Xong"
            onPress={() => {
              change(key, wheels.replaceAll('/', '-'))
              closePicker()
            }}
            style={{ flex: 1 }}
          />
        </SheetFooter>
      </Sheet>
      <ChoiceSheet
        isOpen={picker === 'select'}
        onClose={closePicker}
        title={active?.nameField ?? ''}
        items={lists[key]?.filter(({ name }) => !isPlace || searchASCII(name, query))}
        load={{ isLoading, reload }}
        chosen={chosenOf(key)}
        onChoose={({ id, name }) => change(key, isKeptById(key) ? id : name)}
        onSearch={isPlace ? setQuery : undefined}
        searchPlaceholder={isPlace ? 'Nhập nơi cấp để tìm...' : undefined}
        emptyText="Không tìm thấy dữ liệu"
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  message: { alignSelf: 'center', marginBottom: 12 },
  card: {
    marginHorizontal: 16,
    paddingHorizontal: 16,
    borderRadius: borderRadius.card,
    backgroundColor: colors.background.primary,
  },
  fault: { paddingHorizontal: 32, paddingTop: 12 },
})
