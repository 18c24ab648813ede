/*
 * Shows the choosing controls of the kit side by side: `ChoiceField`, `Select` and `FilterForm`.
 * The controls are fed from the same sample lists, and the page keeps what was chosen in its own
 * state. The chosen stores are shared between sections, so a change in one control shows up in
 * another. `SelectTS` keeps a separate state of its own.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { searchASCII } from '@/core/text/foldText'
import { Select } from '@/published/kit/fields/Select'
import { ChoiceField } from '../fields/ChoiceField'
import type { FieldPosition } from '../fields/FormField'
import { FilterForm } from '../lists/FilterForm'
import type { Filter, FilterLine } from '../lists/filterLines'
import { Screen } from '../page/Screen'
import { PreviewCode, Section } from './parts'
import { people } from './people'

/**
 * The last type has no `detail`, which makes that field optional in the inferred type and shows an
 * item without it.
 */
const types = [
  { id: 1, name: 'Phép năm', detail: 8 },
  { id: 2, name: 'Phép theo giờ', detail: 16 },
  { id: 3, name: 'Nghỉ bù', detail: 2 },
  { id: 4, name: 'Nghỉ không lương' },
]
/**
 * Ids start at 0 while names start at 1, so id 0 is "Cửa hàng số 1". Code that handles a chosen
 * store must not treat a falsy id as nothing chosen.
 */
const departments = Array.from({ length: 57 }, (_, id) => ({ id, name: `Cửa hàng số ${id + 1}` }))
const positions: FieldPosition[] = ['single', 'first', 'middle', 'last']

/** The field in its four places. */
export function SelectTS() {
  // One state feeds the four selects, so choosing in any position updates them all.
  const [chosen, setChosen] = useState(types.slice(0, 1))
  return (
    <View>
      {positions.map(position => (
        <Select
          key={position}
          label={position}
          position={position}
          data={types}
          selected={chosen}
          onChange={setChosen}
          labelString="Loại phép"
          containerStyle={position === 'single' && { marginBottom: 12 }}
        />
      ))}
      <PreviewCode codeString={`<Select data={types} selected={chosen} onChange={setChosen} position="first" />`} />
    </View>
  )
}

/**
 * `satisfies` checks each line against `FilterLine` yet keeps the exact keys, which `Filter<typeof
 * lines>` needs to type the filter's value. The lines cover four sources: fixed items, a loaded
 * list, a paged search and a period.
 */
const lines = {
  types: { title: 'Loại phép', items: types },
  departments: { title: 'Đơn vị', isSingle: true, load: async () => departments },
  people: {
    title: 'Người yêu cầu',
    // Page 1 already holds every match, so later pages return an empty list; without the page test
    // the same people would come back on each page.
    search: async (query, page) =>
      people
        .filter(({ name }) => page === 1 && searchASCII(name, query))
        .map(({ zeniId, name }) => ({ id: zeniId, name })),
  },
  created: { title: 'Ngày tạo', isPeriod: true },
} satisfies Record<string, FilterLine>

export default function SelectsPage() {
  const [type, setType] = useState<(typeof types)[number]>()
  // Shared by the multiple `ChoiceField` and the multiple `Select`. It is also what the main store
  // field loads, so that field offers the stores chosen at the time.
  const [stores, setStores] = useState(departments.slice(0, 5))
  const [mainStore, setMainStore] = useState<(typeof departments)[number]>()
  // The type is written out because an empty array gives nothing to infer the fields from.
  const [staff, setStaff] = useState<{ id: string; zeniId: string; fullName: string }[]>([])
  // A filter may hold some of the lines: this one starts with two leave types and no other key.
  const [filter, setFilter] = useState<Filter<typeof lines>>({ types: types.slice(0, 2) })
  return (
    <Screen title="Chọn giá trị" scrolls>
      <Section title="ChoiceField">
        <View>
          <ChoiceField label="Loại phép" isRequired position="first" items={types} chosen={type} onChoose={setType} />
          <ChoiceField
            label="Cửa hàng"
            position="middle"
            isMultiple
            items={departments}
            chosen={stores}
            onChoose={setStores}
          />
          <ChoiceField
            label="Cửa hàng chính"
            position="last"
            load={async () => stores}
            chosen={mainStore}
            onChoose={setMainStore}
          />
        </View>
      </Section>
      <Section title="Select">
        <SelectTS />
        <Select
          label="Nhiều cửa hàng"
          multiple
          enableSearch
          labelString="Cửa hàng"
          buttonLabels={['Bỏ chọn', 'Xong']}
          numberOfRender={2}
          data={departments}
          selected={stores}
          onChange={setStores}
        />
        <Select
          label="Nhân viên"
          isEmployee
          placeholder="Chọn nhân viên"
          data={people.map(({ zeniId, name }) => ({ id: zeniId, zeniId, fullName: name }))}
          selected={staff}
          onChange={setStaff}
        />
      </Section>
      <Section title="FilterForm" isWide>
        <FilterForm
          lines={lines}
          value={filter}
          onApply={next => {
            setFilter(next)
            // Counts from `next` because `filter` still holds the previous value in this render.
            // It counts lines rather than items, so two leave types and nothing else give 1.
            ToastShow('info', `Lọc theo ${Object.keys(next).length} mục`)
          }}
        />
      </Section>
    </Screen>
  )
}
