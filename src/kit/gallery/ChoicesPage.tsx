import { Screen } from '../Screen'
import { ChipTS } from './ChipTS'
import { Section } from './parts'
import { CheckBoxTS, RadioTS, TogglesTS } from './switches'

export default function ChoicesPage() {
  return (
    <Screen title="Chọn và bật tắt" scrolls isWhite>
      <Section title="Radio">
        <RadioTS />
      </Section>
      <Section title="CheckBox">
        <CheckBoxTS />
      </Section>
      <Section title="Toggles">
        <TogglesTS />
      </Section>
      <Section title="Chip">
        <ChipTS />
      </Section>
    </Screen>
  )
}
