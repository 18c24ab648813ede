import { useState } from 'react'
import type { Choice } from '../fields/ChoiceRow'
import { RadioCard } from '../fields/RadioCard'
import { NeighbourArrows, useNeighbours } from '../page/Neighbours'
import { Screen } from '../page/Screen'
import { SegmentedBar } from '../page/SegmentedBar'
import { ChipTS } from './examples/ChipTS'
import { CheckBoxTS, RadioTS, TogglesTS } from './examples/switches'
import { Section } from './parts'

const shifts = [
  { id: 1, name: 'Ca sáng', description: '06:00 – 14:00' },
  { id: 2, name: 'Ca chiều', description: '14:00 – 22:00' },
]

const tabs = [
  { key: 'all', title: 'Tất cả' },
  { key: 'often', title: 'Hay dùng' },
  { key: 'drafts', title: 'Nháp', hasDot: true },
]

export default function ChoicesPage() {
  const [shift, setShift] = useState<Choice['id']>(1)
  const [tab, setTab] = useState('all')
  const stopping = useNeighbours(1, [1, 2, 3])
  const wrapping = useNeighbours(1, [1, 2, 3], { wraps: true })
  return (
    <Screen title="Chọn và bật tắt" scrolls isWhite>
      <Section title="SegmentedBar">
        <SegmentedBar tabs={tabs} value={tab} onChange={setTab} />
        <SegmentedBar tabs={tabs} value={tab} onChange={setTab} hasSeparators />
      </Section>
      <Section title="NeighbourArrows">
        <NeighbourArrows {...stopping} />
        <NeighbourArrows {...wrapping} />
      </Section>
      <Section title="RadioCard" isWide>
        <RadioCard items={shifts} chosen={shift} onChoose={({ id }) => setShift(id)} />
      </Section>
      <Section title="Radio" isWide>
        <RadioTS />
      </Section>
      <Section title="CheckBox" isWide>
        <CheckBoxTS />
      </Section>
      <Section title="Toggles" isWide>
        <TogglesTS />
      </Section>
      <Section title="Chip" isWide>
        <ChipTS />
      </Section>
    </Screen>
  )
}
