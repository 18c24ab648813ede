import { ChoiceControl, type ChoiceControlProps } from './ChoiceMark'

type CheckBoxProps = Omit<ChoiceControlProps, 'type' | 'isOn'> & { active?: boolean }

export const CheckBox = ({ active, ...rest }: CheckBoxProps) => (
  <ChoiceControl {...rest} type="checkbox" isOn={active} />
)
