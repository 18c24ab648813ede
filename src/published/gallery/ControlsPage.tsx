/*
 * Draws sample controls from the library under section headings, so their looks and behaviour can
 * be compared on one scrolling screen. Three pieces of state drive the live samples: one boolean
 * behind the checkbox, radio and toggle, one string for the text field, and one day for the
 * calendars. A change in one control therefore shows in the others that read the same state.
 * Samples without a handler, such as the selects and the time picker, get fixed values and report
 * nothing back to the page.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { Section } from '@/kit/gallery/parts'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { Calendar, TimePicker, WheelCalendar } from '../libComponents/dates'
import { CheckBox, Chip, Radio, SwipeableCustom, TextArea, TextFields, Toggles } from '../libComponents/inputs'
import { Select } from '../libComponents/select'

/**
 * The const assertion keeps 'row' and 'wrap' as literal types. Without it they widen to string,
 * which the View style type does not accept.
 */
const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 } as const
/**
 * The position in this list also serves as the chip's count: default gets 0, active 1, disabled 2
 * and error 3. Reordering the states changes the numbers drawn.
 */
const states = ['default', 'active', 'disabled', 'error'] as const
/**
 * Ids start at 1, so index 0 becomes { id: 1, name: 'Tầng 1' }. The Select below receives all five
 * as selected with numberOfRender 3, so the selection is longer than that number.
 */
const floors = ['Tầng 1', 'Tầng 2', 'Tầng 3', 'Tầng 4', 'Tầng 5'].map((name, index) => ({ id: index + 1, name }))
/**
 * The second person has no mainPosition, which keeps a row without a job title among the samples.
 */
const staff = [
  { id: 1, zeniId: 200000000101, fullName: 'Nguyễn Thị An', mainPosition: { jobtitleName: 'Nhân viên bán hàng' } },
  { id: 2, zeniId: 200000000102, fullName: 'Trần Văn Bình' },
]

export default function ControlsPage() {
  // setIsOn is passed directly as onChange, so whatever a control reports becomes the next value.
  // The indeterminate checkbox calls it too, yet its own state is fixed: using it can change its
  // neighbours, never itself.
  const [isOn, setIsOn] = useState(true)
  const [name, setName] = useState('Phòng họp lớn')
  // Kept as YYYY-MM-DD for Calendar. WheelCalendar gets the parts reversed: '2031-03-14' splits
  // into 2031, 03, 14 and joins as '14/03/2031'. It has no onChange, so a day travels from
  // Calendar to the wheel and not back.
  const [day, setDay] = useState('2031-03-14')
  return (
    <Screen title="Ô nhập của thư viện" scrolls>
      <Section title="Chip">
        {(['Filter', 'Input'] as const).map(usage => (
          <View key={usage} style={row}>
            {states.map((state, count) => (
              <Chip key={state} usage={usage} state={state} text="Tháng 6" count={count} onPress={() => {}} />
            ))}
          </View>
        ))}
        <Chip iconPrefix="users" iconSuffix="x_close" text="Phòng Vận hành cửa hàng miền Bắc" />
      </Section>
      <Section title="CheckBox, Radio, Toggles">
        <View style={row}>
          <CheckBox aria-label="Chọn" state={isOn ? 'Active' : 'Inactive'} onChange={setIsOn} />
          <CheckBox aria-label="Chọn một phần" state="Indeterminate" onChange={setIsOn} />
          <CheckBox aria-label="Không đổi được" state="Active" disabled />
          <Radio aria-label="Một" active={isOn} onChange={setIsOn} />
          <Radio aria-label="Không đổi được" active disabled />
          <Toggles aria-label="Bật" active={isOn} onChange={setIsOn} />
          <Toggles aria-label="Không đổi được" active disabled onChange={setIsOn} />
        </View>
      </Section>
      <Section title="TextFields, TextArea">
        <TextFields placeholder="Tên nhãn" value={name} onChangeText={setName} debounceTime={100} />
        <TextArea placeholder="Ghi chú" maxLength={200} />
      </Section>
      <Section title="Select">
        <Select
          label="Tầng"
          multiple
          numberOfRender={3}
          data={floors}
          selected={floors}
          buttonLabels={['Xoá', 'Xong']}
        />
        <Select label="Người phụ trách" isEmployee data={staff} selected={staff.slice(0, 1)} enableSearch />
      </Section>
      <Section title="SwipeableCustom" isWide>
        <SwipeableCustom
          rightActions={[{ content: 'Xoá', iconName: 'trash', onAction: () => ToastShow('success', 'Đã xoá.') }]}
        >
          <View style={{ padding: 20, backgroundColor: 'white' }}>
            <Text text="Kéo sang trái" />
          </View>
        </SwipeableCustom>
      </Section>
      <Section title="Calendar, WheelCalendar, TimePicker">
        <Calendar selectedDay={day} onChange={setDay} />
        <WheelCalendar value={day.split('-').reverse().join('/')} />
        <TimePicker value="08:30" />
      </Section>
    </Screen>
  )
}
