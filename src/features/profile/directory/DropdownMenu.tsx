/*
 * Draws a bar with the chosen department and opens a searchable sheet of departments from it. The
 * choice itself belongs to the parent: it comes in through `current` and goes back through
 * `onChoose`. Kept here are just whether the sheet is open and what was typed into its search. The
 * sheet's entries are built anew on each render from the loaded departments, the count of all and
 * that text, so they need no state of their own.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import type { Load } from '@/core/load/useLoad'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import type { CountedDepartment } from '@/services/hr/contacts/directory'
import { departmentEntries } from './departmentEntries'

type DropdownMenuProps = {
  departments: Load<CountedDepartment[]>
  /**
   * Decides whether an entry for everybody is added: with a first department of 40 people, 40 adds
   * none, while 41 puts an entry with id 0 and that count in front.
   */
  countAll: number
  current: CountedDepartment
  onChoose: (entry: CountedDepartment) => void
}

const withCount = ({ name, count }: CountedDepartment) => `${name} (${count})`

/** Narrows the directory to one department. */
export function DropdownMenu({ departments, countAll, current, onChoose }: DropdownMenuProps) {
  const [isOpen, setIsOpen] = useState(false)
  // While this isn't empty, the entries are the departments with a matching name, without the
  // added one for everybody.
  const [search, setSearch] = useState('')
  // An empty list stands in until the departments have come; `departmentEntries` then offers no
  // entry for everybody either.
  const all = departments.value ?? []
  // Nobody knows the count of all employees before their list has come.
  const labelOf = (entry: CountedDepartment) => (entry.id || entry.count ? withCount(entry) : entry.name)
  return (
    <>
      <Pressable onPress={() => setIsOpen(true)} style={styles.bar}>
        <Icon name="building_07" size={18} color={colors.labels.tertiary} />
        <Text preset="App/Body/14 - Semi Bold" numberOfLines={1} style={styles.name} text={labelOf(current)} />
        <Icon name="chevron_down" size={20} color={colors.labels.tertiary} />
      </Pressable>
      <ChoiceSheet
        title="Chọn đơn vị"
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        load={departments}
        items={departmentEntries(all, countAll, search)}
        onSearch={setSearch}
        searchPlaceholder="Nhập tên đơn vị"
        emptyText="Không tìm thấy kết quả"
        isChosen={({ name }) => name === current.name}
        onChoose={onChoose}
        // Another department may have the same name.
        onChooseAgain={onChoose}
        renderItem={entry => <Text preset="App/Body/16 - Regular" numberOfLines={1} text={labelOf(entry)} />}
      />
    </>
  )
}

const styles = StyleSheet.create({
  bar: {
    ...commonStyle.rowCenter,
    gap: 10,
    minHeight: 38,
    marginHorizontal: 16,
    marginBottom: 4,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.separator.opaque,
    borderRadius: borderRadius.input,
  },
  name: { flex: 1 },
})
