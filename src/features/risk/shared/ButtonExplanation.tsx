import { useState } from 'react'
import { Button } from '@/kit/buttons/Button'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { open } from '@/navigation/navigate'
import type { RMHandleableDepartment } from '@/services/tasks/risk/records'
import { isPeculiarity } from '@/services/tasks/risk/rules'

type ButtonExplanationProps = {
  /** Those that may explain now, at least one. */
  departments: RMHandleableDepartment[]
  riskType: number | undefined
}

/** Explains a whole ticket for one of the user's departments. */
export function ButtonExplanation({ departments, riskType }: ButtonExplanationProps) {
  const [isChoosing, setIsChoosing] = useState(false)
  const explain = (handleableDepartment: RMHandleableDepartment) =>
    open('RMFormExplain', { handleableDepartment, isPeculiarity: isPeculiarity(riskType) })
  return (
    <>
      <Button
        text="Giải trình ngay"
        style={{ flex: 1 }}
        onPress={() => (departments.length > 1 ? setIsChoosing(true) : explain(departments[0]!))}
      />
      <ChoiceSheet
        title="Bộ phận xử lý"
        isOpen={isChoosing}
        onClose={() => setIsChoosing(false)}
        items={departments.map(({ departmentId, departmentName = '' }) => ({ id: departmentId, name: departmentName }))}
        onChoose={({ id }) => {
          setIsChoosing(false)
          const chosen = departments.find(({ departmentId }) => departmentId === id)
          if (chosen) explain(chosen)
        }}
      />
    </>
  )
}
