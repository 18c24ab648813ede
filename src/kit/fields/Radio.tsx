import { ChoiceControl, type ChoiceControlProps } from './ChoiceMark'

type RadioProps = Omit<ChoiceControlProps, 'type' | 'isOn' | 'icon'> & {
  active?: boolean
  onChange: (active: boolean) => void
}

export const Radio = ({ active, ...rest }: RadioProps) => <ChoiceControl {...rest} type="radio" isOn={active} />
