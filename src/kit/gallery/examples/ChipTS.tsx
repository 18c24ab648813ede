import { useState } from 'react'
import { View } from 'react-native'
import { Radio } from '@/published/kit/fields/Radio'
import { Chip } from '../../labels/Chip'
import { HrLine, PreviewCode, ViewContent } from '../parts'
import { samplePicture } from '../people'
import { Choices } from './switches'

const long = 'Text dài thiệt dài nè'

export function ChipTS() {
  const [state, setState] = useState<'default' | 'disabled' | 'active'>('default')
  const [prefix, setPrefix] = useState<'icon' | 'avatar' | 'without'>('without')
  const [isCounted, setIsCounted] = useState(false)
  const [text, setText] = useState('label')
  const props = {
    state,
    text,
    count: isCounted ? 3 : undefined,
    iconName: prefix === 'icon' ? ('tag' as const) : undefined,
    avatar: prefix === 'avatar' ? samplePicture : undefined,
  }
  const code = Object.entries(props).map(([name, value]) => value && ` ${name}=${JSON.stringify(value).slice(0, 40)}`)
  return (
    <View>
      <ViewContent title="Props" />
      <Choices title="State" values={['default', 'disabled', 'active']} value={state} onChange={setState} />
      <Choices title="Prefix" values={['icon', 'avatar', 'without']} value={prefix} onChange={setPrefix} />
      <ViewContent title="Counted">
        <Radio aria-label="Counted" active={isCounted} onChange={setIsCounted} />
      </ViewContent>
      <ViewContent title="Ellipsis">
        <Radio
          aria-label="Ellipsis"
          active={text.length > 18}
          onChange={() => setText(text.length > 18 ? 'Label' : long)}
        />
      </ViewContent>
      <HrLine />
      <ViewContent title="Preview">
        <Chip {...props} onPress={() => {}} />
      </ViewContent>
      <PreviewCode
        codeString={`import { Chip } from '../../labels/Chip'\n\n<Chip${code.filter(Boolean).join('')} />`}
      />
    </View>
  )
}
