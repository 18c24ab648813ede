import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { usePagedList } from '@/core/load/usePagedList'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { AvatarDefault } from '@/kit/people/AvatarDefault'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { getAvatar } from '@/services/avatars'
import { VelmoraHr } from '@/services/hr'
import type { Department, Id } from '@/services/hr/employee'
import type { EmployeeItem } from '@/services/hr/employeeItem'
import { ModalSwipe, type PickerProps } from '../sheets/ModalSwipe'
import { ModalSwipeDepartment } from './ModalSwipeDepartment'

type ModalSwipeEmployeeProps = PickerProps<EmployeeItem> & {
  /** Only people with that working status. */
  employeeStatus?: Id
  hasAvatar?: boolean
}

const placeOf = ({ jobtitleName, departmentName }: EmployeeItem) =>
  [jobtitleName, departmentName].filter(Boolean).join(' - ')

const PersonWithPicture = (person: EmployeeItem) => (
  <View style={styles.person}>
    <AvatarDefault picture={getAvatar(person.zeniId, 'small')} name={person.fullName} />
    <View style={styles.text}>
      <Text preset="App/Body/16 - Regular" numberOfLines={1} text={person.fullName} />
      <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} numberOfLines={1} text={placeOf(person)} />
    </View>
  </View>
)

const nobody = async () => ({ data: { data: [], totalCount: 0 } })

/** Choosing colleagues, whom the HR service looks for by name and department. */
export function ModalSwipeEmployee({
  label = 'Chọn nhân viên',
  visibleModal,
  handleClose,
  employeeStatus,
  hasAvatar,
  ...rest
}: ModalSwipeEmployeeProps) {
  const [query, setQuery] = useState('')
  const [department, setDepartment] = useState<Department>()
  const [isChoosingDepartment, setIsChoosingDepartment] = useState(false)
  const people = usePagedList<EmployeeItem>(
    page => (visibleModal ? VelmoraHr.getListEmployee(page, query, employeeStatus, department?.id) : nobody()),
    [visibleModal, query, employeeStatus, department],
  )
  const close = () => {
    setDepartment(undefined)
    handleClose()
  }
  return (
    <>
      <ModalSwipe
        {...rest}
        label={label}
        visibleModal={visibleModal}
        handleClose={close}
        data={people.rows}
        load={people}
        onSearch={setQuery}
        keyId="zeniId"
        keyName="fullName"
        describe={hasAvatar ? undefined : placeOf}
        renderItem={hasAvatar ? PersonWithPicture : undefined}
        emptyText="Không tìm thấy nhân viên"
      >
        <View style={styles.filter}>
          <Pressable onPress={() => setIsChoosingDepartment(true)} style={styles.department}>
            <Icon name="building_07" size={20} color={colors.labels.tertiary} />
            <Text
              numberOfLines={1}
              color={department && colors.labels.accent}
              style={styles.text}
              text={department?.name ?? 'Tất cả đơn vị'}
            />
          </Pressable>
          {department ? (
            <Icon
              name="x_circle"
              size={20}
              color={colors.labels.tertiary}
              aria-label="Bỏ lọc đơn vị"
              onPress={() => setDepartment(undefined)}
            />
          ) : (
            <Icon name="chevron_right" size={20} color={colors.labels.tertiary} />
          )}
        </View>
      </ModalSwipe>
      <ModalSwipeDepartment
        visibleModal={isChoosingDepartment}
        handleClose={() => setIsChoosingDepartment(false)}
        handelSubmit={([chosen]) => setDepartment(chosen)}
        dataValue={department && [department]}
        typeCheck="radioCheck"
      />
    </>
  )
}

/** The same with a picture of everybody. */
export const ModalSwipeEmployee_v2 = (props: ModalSwipeEmployeeProps) => <ModalSwipeEmployee hasAvatar {...props} />

const styles = StyleSheet.create({
  filter: { ...commonStyle.rowCenter, gap: 12, minHeight: 44, paddingHorizontal: 20 },
  department: { ...commonStyle.rowCenter, flex: 1, gap: 16 },
  person: { ...commonStyle.rowCenter, gap: 12 },
  text: { flex: 1 },
})
