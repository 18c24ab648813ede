import { useLoad } from '@/core/load/useLoad'
import { VelmoraHr } from '@/services/hr'
import type { Department } from '@/services/hr/employee'
import { ModalSwipe, type PickerProps } from '../sheets/ModalSwipe'

const none = async () => ({ data: [] })

/** Choosing departments of the company that the user works in. */
export function ModalSwipeDepartment({ label = 'Chọn đơn vị', visibleModal, ...rest }: PickerProps<Department>) {
  const departments = useLoad<Department[]>(visibleModal ? VelmoraHr.getDepartments : none, [visibleModal])
  const nameOf = (id: number | undefined) => departments.value?.find(one => one.id === id)?.name
  return (
    <ModalSwipe
      {...rest}
      label={label}
      visibleModal={visibleModal}
      data={departments.value}
      load={departments}
      // Many stores have a department of the same name.
      describe={({ parentId }) => nameOf(parentId)}
      emptyText="Không có đơn vị nào"
    />
  )
}
