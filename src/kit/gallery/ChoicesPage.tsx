import { Screen } from '../Screen'
import { ChipTS } from './ChipTS'
import { Section } from './parts'
import { CheckBoxTS, RadioTS, TogglesTS } from './switches'

export default function ChoicesPage() {
  return (
    <Screen title="Chọn và bật tắt" scrolls isWhite>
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
