import type { ComponentProps } from 'react'
import { useLoad } from '@/core/load/useLoad'
import type { OptionSheet } from '@/kit/sheets/OptionSheet'
import { openPlace } from '@/navigation/openPlace'
import { VelmoraHr } from '@/services/hr'
import { TypeOptionWorkName } from '@/services/hr/attendance/schedule'

const [, createWorkName, changeShiftName] = TypeOptionWorkName

/** The requests that the organisation lets people make from a schedule; none while that isn't known. */
export function useRequestOptions() {
  const { value: allowed, reload } = useLoad(() => VelmoraHr.get_store_general_settings(9), [])
  const options: ComponentProps<typeof OptionSheet>['options'] = [
    (allowed?.isActiveRequestNewShift || allowed?.isActiveRequestArrangedShift) && {
      title: createWorkName,
      icon: 'calendar_plus',
      onPress: () => openPlace({ route: 'rpzk_createNewWorks' }),
    },
    allowed?.isChangeShift && {
      title: changeShiftName,
      icon: 'switch_horizontal_01',
      onPress: () => openPlace({ route: 'rpzk_requestToChangeShift' }),
    },
  ]
  return { options, reload }
}
