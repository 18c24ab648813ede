import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Chip } from '@/kit/labels/Chip'
import { Skeleton } from '@/kit/states/Skeleton'
import { Text } from '@/kit/text/Text'
import { colors, dimensions } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { Routes } from '@/navigation/routes'

/** A flow group, or a unit in charge of flows. */
export type Shortcut = Routes['FlowListByConditionScreen']

export const groupShortcut = (group: { id: string; name: string; dependentFlows?: number }): Shortcut => ({
  flowGroupId: group.id,
  count: group.dependentFlows,
  title: group.name,
})

export const unitShortcut = (unit: { id: number; name: string }): Shortcut => ({
  departmentId: unit.id,
  count: -1,
  title: unit.name,
})

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text
      role="heading"
      preset="App/Caption/12 - Semi Bold"
      color={colors.labels.tertiary}
      style={styles.title}
      text={title}
    />
    {children}
  </View>
)

const Chips = ({ title, entries }: { title: string; entries: Shortcut[] }) =>
  entries.length > 0 && (
    <Section title={title}>
      <View style={styles.chips}>
        {entries.map(entry => (
          <Chip
            key={entry.flowGroupId ?? entry.departmentId}
            text={entry.title}
            count={entry.title ? Math.max(0, entry.count ?? 0) : 0}
            longest={Infinity}
            onPress={() => open('FlowListByConditionScreen', entry)}
            style={styles.chip}
          />
        ))}
      </View>
    </Section>
  )

export const Shortcuts = ({ groups, units }: { groups: Shortcut[]; units: Shortcut[] }) => (
  <>
    <Chips title="Nhóm quy trình" entries={groups} />
    <Chips title="Đơn vị phụ trách" entries={units} />
  </>
)

export const ShortcutPlaceholders = () =>
  ['Nhóm quy trình', 'Đơn vị phụ trách'].map(title => (
    <Section key={title} title={title}>
      <View style={styles.chips}>
        {[0.3, 0.5, 0.2].map(share => (
          <Skeleton key={share} w={dimensions.width * share} h={12} rounded={6} />
        ))}
      </View>
    </Section>
  ))

const styles = StyleSheet.create({
  section: { marginBottom: 16 },
  title: { marginHorizontal: 16, marginBottom: 8 },
  chips: { alignItems: 'flex-start', gap: 10, marginHorizontal: 16 },
  chip: { maxWidth: '100%' },
})
