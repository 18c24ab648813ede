/*
 * Shows the chooser in seven settings, followed by one field that picks across all companies and
 * one that is disabled. The choices live in a single state object keyed by label, and `held` gives
 * a field its part of it together with the way to change it. `Select` is handed the settings and
 * the navigation, while the field for all companies opens the `TreeCompany` route itself and
 * passes the same value and handler as params.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { Screen } from '@/kit/page/Screen'
import { Select, SelectTree } from '@/kit/structure/SelectTree'
import { navigation, open } from '@/navigation/navigate'
import type { SearchEntity } from '@/services/hr/structure'
import type { TreeCompanyParams } from './params'

/**
 * A label serves as the React key and as the key of the stored choice, so two fields with the same
 * label would share one value.
 */
const modes: (TreeCompanyParams & { label: string })[] = [
  { label: 'Người nhận', isMultiple: true },
  { label: 'Người theo dõi', isMultiple: true, isOnlyChooseUser: true, typeTreeCompany: 'User' },
  { label: 'Người phụ trách', isOnlyChooseUser: true, typeTreeCompany: 'User' },
  { label: 'Các đơn vị áp dụng', isMultiple: true, typeTreeCompany: 'Department' },
  { label: 'Đơn vị chủ trì', typeTreeCompany: 'Department' },
  { label: 'Các chức danh', isMultiple: true, typeTreeCompany: 'Jobtitle' },
  { label: 'Vị trí cần tuyển', typeTreeCompany: 'JobPosition' },
]
const everywhere = { label: 'Một mục ở mọi công ty', isGetAllCompany: true, isHideWorkLocation: true }

/** The showcase of the chooser: a field for each of its modes. */
export default function StructurePage() {
  const [values, setValues] = useState<Record<string, SearchEntity[]>>({})
  // The value is `undefined` until something has been chosen.
  const held = ({ label }: { label: string }) => ({
    value: values[label],
    // Builds on the latest state and not on the one of this draw, so a change in one field can't
    // undo another's.
    onChange: (list: SearchEntity[]) => setValues(all => ({ ...all, [label]: list })),
  })
  return (
    <Screen title="Chọn người và đơn vị" scrolls>
      <View style={{ marginHorizontal: 16 }}>
        {modes.map((mode, index) => (
          <Select
            key={mode.label}
            {...mode}
            {...held(mode)}
            placeholder="Chưa chọn"
            numberOfRender={6}
            position={index ? 'middle' : 'first'}
            navigation={navigation}
          />
        ))}
        <SelectTree
          label={everywhere.label}
          value={values[everywhere.label]}
          placeholder="Chưa chọn"
          position="middle"
          runSideEffect={() => open('TreeCompany', { ...everywhere, ...held(everywhere) })}
        />
        <SelectTree label="Không sửa được" placeholder="Chưa chọn" error="Phiếu đã khoá" position="last" disable />
      </View>
    </Screen>
  )
}
