import { useState } from 'react'
import { PickField } from '@/kit/fields/PickField'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'

const asChoice = (text: string) => ({ id: text, name: text })

type IssueClassFieldProps = {
  /** What often goes wrong with the criterion. */
  issues: string[]
  value: string[]
  onChange: (value: string[]) => void
}

/** What kinds of error were found. */
export function IssueClassField({ issues, value, onChange }: IssueClassFieldProps) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <PickField
        label="Phân loại lỗi"
        isRequired
        placeholder="Chọn"
        text={value.join(' | ')}
        onPress={() => setIsOpen(true)}
      />
      <ChoiceSheet
        title="Phân loại lỗi"
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        isMultiple
        items={[...new Set(issues)].map(asChoice)}
        chosen={value.map(asChoice)}
        onChoose={chosen => onChange(chosen.map(({ name }) => name))}
      />
    </>
  )
}
