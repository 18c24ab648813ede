import { ChoiceControl, type ChoiceControlProps } from '@/kit/fields/ChoiceMark'

type RadioProps = Omit<ChoiceControlProps, 'type' | 'isOn' | 'icon'> & {
  active?: boolean
  onChange: (active: boolean) => void
}

export const Radio = ({ active, ...rest }: RadioProps) => <ChoiceControl {...rest} type="radio" isOn={active} />
