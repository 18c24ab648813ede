import { allOf } from '@/core/load/result'
import { dayText } from '@/core/time/formatTime'
import { VelmoraHr } from '@/services/hr'
import type { CustomValue } from '@/services/hr/profile'
import { getViewSettingName } from '@/services/hr/profileRights'
import type { Line } from './lines'
import { Section } from './Section'
import { useSection } from './useSection'

/** A field of a kind that the form doesn't know is only shown. */
function customLine({ value, ...customData }: CustomValue): Line {
  const kind = getViewSettingName(customData.id, undefined, customData)?.typeView
  const line = {
    item: customData.id,
    label: customData.customField?.fieldName,
    isFixed: !kind,
    change: { customData },
  }
  if (kind === 'checkBox') return { ...line, isOn: value === 'true', value: String(value === 'true') }
  return { ...line, value: kind === 'date' ? dayText(value) : value }
}

/** The fields that the company added to its profiles. */
export default function ProfileCustomData() {
  const load = useSection(() => allOf({ profile: VelmoraHr.getDetailProfile(), fields: VelmoraHr.getCustomData() }))
  return (
    <Section
      title="Thông tin khác"
      load={load}
      blocksOf={({ fields }) => [
        { title: '', lines: fields.filter(({ customField }) => customField?.fieldName).map(customLine) },
      ]}
    />
  )
}
