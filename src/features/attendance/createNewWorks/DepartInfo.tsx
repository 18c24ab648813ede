import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { useLoad } from '@/core/load/useLoad'
import { searchASCII } from '@/core/text/foldText'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { Named } from '@/services/hr/attendance/shift'
import { allDepartments } from '@/services/hr/useGetAllDepartment'
import { PickerRow } from './PickerRow'

type Choosing = { department: Named | undefined; onChoose: (department: Named) => void }

/** Where the work was done, with a warning when that isn't the own department. */
export function DepartInfo({ mainId, ...choosing }: Choosing & { mainId: number | undefined }) {
  const { department } = choosing
  const [sheet, setSheet] = useState<'open' | 'closed'>()
  return (
    <View>
      <PickerRow title="Đơn vị" content={department?.name} placeholder="Chọn đơn vị" onPress={() => setSheet('open')} />
      {department && !isSameId(department.id, mainId) && (
        <Text
          preset="App/Caption/12 - Regular"
          color="#CA9734"
          style={styles.warning}
          text="Cảnh báo: Bạn đang yêu cầu tạo công tại đơn vị không phải đơn vị trực thuộc."
        />
      )}
      {sheet && (
        <SearchDepartment
          {...choosing}
          isOpen={sheet === 'open'}
          onClose={() => setSheet('closed')}
          onClosed={() => setSheet(undefined)}
        />
      )}
    </View>
  )
}

type SearchProps = Choosing & { isOpen: boolean; onClose: () => void; onClosed: () => void }

function SearchDepartment({ department, onChoose, ...sheet }: SearchProps) {
  const all = useLoad(async () => ({ data: await allDepartments() }), [])
  const [query, setQuery] = useState('')
  return (
    <ChoiceSheet<Named>
      {...sheet}
      title="Chọn đơn vị"
      items={all.value?.filter(({ name }) => searchASCII(name, query)).map(({ id, name }) => ({ id, name }))}
      load={all}
      onSearch={setQuery}
      searchPause={0}
      searchPlaceholder="Nhập tên đơn vị để tìm"
      emptyText="Không tìm thấy dữ liệu"
      chosen={department}
      onChoose={onChoose}
    />
  )
}

const styles = StyleSheet.create({
  warning: { paddingVertical: 8, borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
})
