import { type ComponentType, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Radio } from '@/published/kit/fields/Radio'
import { Pressable } from '../../buttons/Pressable'
import { CheckBox } from '../../fields/CheckBox'
import { ChoiceMark } from '../../fields/ChoiceMark'
import { Toggles } from '../../fields/Toggles'
import { Text } from '../../text/Text'
import { commonStyle } from '../../tokens'
import { HrLine, PreviewCode, ViewContent } from '../parts'

type SwitchProps = { active: boolean; disabled: boolean; onChange: (active: boolean) => void; 'aria-label': string }

/** The example of a control that is on or off. */
const switchExample = (name: string, Control: ComponentType<SwitchProps>, title = 'Preview') =>
  function SwitchExample() {
    const [active, setActive] = useState(true)
    const [disabled, setDisabled] = useState(false)
    return (
      <View style={{ flexGrow: 1 }}>
        {name === 'CheckBox' && <ViewContent title="Props" />}
        <ViewContent title="Disabled">
          <Radio aria-label={`${name} disabled`} active={disabled} onChange={setDisabled} />
        </ViewContent>
        <HrLine />
        <ViewContent title={title}>
          <Control aria-label={name} active={active} disabled={disabled} onChange={setActive} />
        </ViewContent>
        <PreviewCode
          codeString={`import { ${name} } from '@/kit/fields/${name}'

const [active, setActive] = useState(${active})

<${name} active={active} onChange={setActive}${disabled ? ' disabled' : ''} />`}
        />
      </View>
    )
  }

export const RadioTS = switchExample('Radio', Radio)
export const CheckBoxTS = switchExample('CheckBox', CheckBox)
export const TogglesTS = switchExample('Toggles', Toggles, 'Example')

type ChoicesProps<Value> = { title: string; values: readonly Value[]; value: Value; onChange: (value: Value) => void }

/** One of several values of a property. */
export const Choices = <Value extends string>({ title, values, value, onChange }: ChoicesProps<Value>) => (
  <ViewContent title={title} isFlex1>
    {values.map(name => (
      <Pressable
        key={name}
        role="radio"
        aria-checked={value === name}
        onPress={() => onChange(name)}
        style={styles.choice}
      >
        <ChoiceMark type="radio" isOn={value === name} />
        <Text text={name} />
      </Pressable>
    ))}
  </ViewContent>
)

const styles = StyleSheet.create({ choice: { ...commonStyle.rowCenter, gap: 8, minHeight: 44 } })
