import { useState } from 'react'
import { Button } from '@/kit/buttons/Button'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { open } from '@/navigation/navigate'
import type { RMHandleableDepartment } from '@/services/tasks/risk/records'

/** Explains the ticket for one of several departments. */
export function ButtonExplanation({ departments }: { departments: RMHandleableDepartment[] }) {
  const [isChoosing, setIsChoosing] = useState(false)
  return (
    <>
      <Button text="Giải trình ngay" style={{ flex: 1 }} onPress={() => setIsChoosing(true)} />
      <ChoiceSheet
        title="Bộ phận xử lý"
        isOpen={isChoosing}
        onClose={() => setIsChoosing(false)}
        items={departments.map(({ departmentId, departmentName = '' }) => ({ id: departmentId, name: departmentName }))}
        onChoose={({ id }) => {
          setIsChoosing(false)
          const handleableDepartment = departments.find(({ departmentId }) => departmentId === id)
          if (handleableDepartment) open('RMFormExplain', { handleableDepartment })
        }}
      />
    </>
  )
}
