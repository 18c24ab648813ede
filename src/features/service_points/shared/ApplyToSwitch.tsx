import { useEffect, useState } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { SegmentedBar } from '@/kit/page/SegmentedBar'
import { setTypeTabApplyToDefault } from '@/services/cache'
import { isCheckPermissionCDDV } from '@/services/permissions'
import { ECommands, ETypeApplyTo } from '@/services/tasks/servicePoints/codes'
import { servicePointPermissions } from '@/services/tasks/servicePoints/loading'
import { lastChoice, type TypeApplyTo } from './lastChoice'

const tabs = [
  { key: ETypeApplyTo.Department, title: 'Cửa hàng' },
  { key: ETypeApplyTo.Employee, title: 'Nhân viên' },
]

/**
 * What the lists of grading show, stores or employees, as the user last chose it. Nothing until the device has told:
 * a list that waits for it asks the service only once.
 */
export function useApplyTo() {
  const [applyTo, setApplyTo] = useState(lastChoice.get)
  useEffect(() => {
    if (!applyTo) lastChoice.load().then(() => setApplyTo(now => now ?? lastChoice.get() ?? ETypeApplyTo.Department))
  }, [])
  const choose = (next: TypeApplyTo) => {
    setApplyTo(next)
    setTypeTabApplyToDefault(next).then(lastChoice.load)
  }
  return [applyTo, choose] as const
}

type ApplyToSwitchProps = {
  value: TypeApplyTo | undefined
  onChange: (value: TypeApplyTo) => void
  /** Also for people without the permission to choose. */
  isForAll?: boolean
}

/** Stands in the `tools` of a screen: `<ApplyToSwitch value={applyTo} onChange={setApplyTo} />`. */
export function ApplyToSwitch({ value, onChange, isForAll }: ApplyToSwitchProps) {
  // While nobody knows the permissions, the choice stays away, as for those who don't have it.
  const { value: commands } = useLoad(
    async () => ({ data: isForAll ? [] : await servicePointPermissions() }),
    [isForAll],
  )
  if (!isForAll && !isCheckPermissionCDDV(commands, [ECommands.configEnableTypeApplyByOrg])) return null
  return (
    <SegmentedBar tabs={tabs} value={value} onChange={onChange} style={{ marginHorizontal: 16, marginBottom: 12 }} />
  )
}
