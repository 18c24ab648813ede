import { useLoad } from '@/core/load/useLoad'
import { PersonRow } from '@/kit/people/PersonRow'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import type { Slot } from '@/services/hr/shifts/registration'
import { marksOf } from './entries'
import { useRegister } from './RegisterContext'

/** Who has sent a registration for this slot. */
export function EmployeeRegisterList({ slot }: { slot: Slot }) {
  const { getListShiftRegisterByUser } = useRegister()
  const listShiftRegisterByUser = useLoad(() => getListShiftRegisterByUser(''), [])
  return (
    <LoadView load={listShiftRegisterByUser}>
      {all => {
        const people = all.filter(person => marksOf(person, slot).work)
        if (!people.length) return <StateView icon="users" title="Chưa có ai gửi đăng ký ca này" />
        return people.map(({ zeniId, fullName, jobtitleName }, index) => (
          <PersonRow key={index} zeniId={zeniId} name={fullName} text={jobtitleName} onPress={undefined} />
        ))
      }}
    </LoadView>
  )
}
