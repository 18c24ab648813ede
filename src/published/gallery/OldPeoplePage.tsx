/*
 * Shows people components of older screens: avatars, names, a profile card, and the sheets for
 * choosing shifts, departments and staff. Rows set one string that says what is open, and every
 * dialog compares it with its own name. The string has a second use: when it begins with a digit
 * it is the id of the person whose card is shown. Choices made in the sheets come back into state
 * and are printed as names in the rows that opened them.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { Section } from '@/kit/gallery/parts'
import { samplePicture } from '@/kit/gallery/people'
import { Row } from '@/kit/lists/Row'
import { Screen } from '@/kit/page/Screen'
import { AvatarCustom } from '@/kit/people/AvatarDefault'
import { CardProfile } from '@/kit/people/CardProfile'
import { InfoUser } from '@/kit/people/InfoUser'
import { Text } from '@/kit/text/Text'
import type { Department } from '@/services/hr/employee'
import type { EmployeeItem } from '@/services/hr/employeeItem'
import { ModalSwipeDepartment } from '../widgets/people/ModalSwipeDepartment'
import { ModalSwipeEmployee, ModalSwipeEmployee_v2 } from '../widgets/people/ModalSwipeEmployee'
import { ModalUserInfo } from '../widgets/people/ModalUserInfo'
import { ModalSwipe } from '../widgets/sheets/ModalSwipe'

/**
 * Ids are the array positions, so 'Ca sáng' has id 0. Code that handles these rows has to treat 0
 * as a real id, not as a missing one.
 */
const shifts = ['Ca sáng', 'Ca chiều', 'Ca đêm'].map((name, id) => ({ id, name }))

export default function PeoplePage() {
  // Empty means closed. '200000000103' passes the digit test and Number turns it into the card's
  // id; '0' also opens the card, with id 0. A name such as 'staff' fails the test, so the NaN it
  // converts to goes to a hidden card. Names for new dialogs must therefore not start with a
  // digit.
  const [open, setOpen] = useState('')
  // An array even though the sheet uses 'radioCheck', because dataValue and handelSubmit exchange
  // lists. It starts with the first shift chosen.
  const [shift, setShift] = useState(shifts.slice(0, 1))
  const [departments, setDepartments] = useState<Department[]>([])
  // Shared by both employee sheets, so people chosen in one are already chosen when the other
  // opens, and both rows show the same names.
  const [staff, setStaff] = useState<EmployeeItem[]>([])
  const close = () => setOpen('')
  // Builds the two props that the four sheets have in common, ready to spread. The name must equal
  // the string its row passes to setOpen, or the sheet never opens.
  const picker = (name: string) => ({ visibleModal: open === name, handleClose: close })
  // Two shifts give 'Ca sáng, Ca chiều'. An empty list joins to an empty string, which is falsy,
  // so the row shows 'Chưa chọn'.
  const names = (rows: { name: string }[]) => rows.map(({ name }) => name).join(', ') || 'Chưa chọn'
  // Employees carry fullName instead of name, so they are reshaped first to fit the helper.
  const staffNames = names(staff.map(({ fullName }) => ({ name: fullName })))
  // ModalUserInfo serves two rows: 'info' fills in a person with a picture, while 'nobody' passes
  // an empty object and an empty picture address to show the sheet without details.
  return (
    <Screen title="Người trên màn hình cũ" scrolls isWhite>
      <Section title="AvatarCustom">
        <View style={{ flexDirection: 'row', gap: 12 }}>
          <AvatarCustom userInfo={{ name: 'Lê Minh Khôi', picture: samplePicture }} v={48} />
          <AvatarCustom userInfo={{ name: 'Lê Minh Khôi', picture: null }} v={48} fontSize={15} />
          <AvatarCustom v={0} size={24} />
          <AvatarCustom picture={samplePicture} v={48} editAvatar />
        </View>
      </Section>
      <Section title="InfoUser">
        <View style={{ flexDirection: 'row' }}>
          <Text text="Xử lý bởi " />
          <InfoUser zeniId={200000000102} character="," />
          <InfoUser zeniId={200000000103} isShowUserId />
        </View>
      </Section>
      <Section title="CardProfile" isWide>
        <Row title="Trưởng phòng" text="Kiêm nhiệm hai nơi" onPress={() => setOpen('200000000103')} />
        <Row title="Đang nghỉ phép" text="Chưa có email" onPress={() => setOpen('200000000107')} />
        <Row title="Không có ai" onPress={() => setOpen('0')} />
      </Section>
      <Section title="ModalUserInfo" isWide>
        <Row title="Người gửi" onPress={() => setOpen('info')} />
        <Row title="Không tên, không ảnh, không điện thoại" onPress={() => setOpen('nobody')} />
      </Section>
      <Section title="ModalSwipe" isWide>
        <Row title="ModalSwipe" text={names(shift)} onPress={() => setOpen('shift')} />
        <Row title="ModalSwipeDepartment" text={names(departments)} onPress={() => setOpen('department')} />
        <Row title="ModalSwipeEmployee" text={staffNames} onPress={() => setOpen('staff')} />
        <Row title="ModalSwipeEmployee_v2" text={staffNames} onPress={() => setOpen('staff with pictures')} />
      </Section>

      <CardProfile isShow={/^\d/.test(open)} zeniId={Number(open)} onClose={close} />
      <ModalUserInfo
        visibleModal={open === 'info' || open === 'nobody'}
        onClose={close}
        item={
          open === 'info'
            ? {
                fullName: 'Đỗ Thị Mai',
                phone: '0912345678',
                mainPosition: { jobtitleName: 'Thu ngân', departmentName: 'Cửa hàng Lê Lợi' },
              }
            : {}
        }
        imageUser={open === 'info' ? samplePicture : ''}
      />
      <ModalSwipe
        {...picker('shift')}
        label="Chọn ca"
        data={shifts}
        dataValue={shift}
        handelSubmit={setShift}
        typeCheck="radioCheck"
      />
      <ModalSwipeDepartment {...picker('department')} dataValue={departments} handelSubmit={setDepartments} />
      <ModalSwipeEmployee {...picker('staff')} dataValue={staff} handelSubmit={setStaff} />
      <ModalSwipeEmployee_v2 {...picker('staff with pictures')} dataValue={staff} handelSubmit={setStaff} />
    </Screen>
  )
}
