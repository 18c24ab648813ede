import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { ChoiceField } from '@/kit/fields/ChoiceField'
import type { Choice } from '@/kit/fields/ChoiceRow'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { LoadView } from '@/kit/states/LoadView'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { ApprovalFilter, FilterRow } from '../shared/ApprovalFilter'
import { handleSetKey, isFiltering, type RequestFilter } from './filter'
import { REQUEST_TYPE_ARRAY } from './request'

const allTypes: Choice & { type: number } = { id: 0, type: -1, name: 'Tất cả' }

export default function FilterScreenRequest({ route }: ScreenProps<'FilterScreenRequest'>) {
  const { condition: applied = {}, onApply } = route.params ?? {}
  const [changed, setChanged] = useState<RequestFilter>()
  const condition = changed ?? applied
  const departmentId = condition.departmentId?.id
  const departments = useLoad(VelmoraHr.getApproveDepartments, [])
  const jobtitles = useLoad(
    async () => (departmentId ? VelmoraHr.getJobtitlesOfDepartment(departmentId) : { data: [] }),
    [departmentId],
  )

  const row = (title: string, key: 'departmentId' | 'jobtitleId', entries: Choice[]) => (
    <FilterRow
      route="ModalScreenRequest"
      title={title}
      type={key}
      data={entries}
      chosen={condition[key]}
      position="single"
      lacksDepartment={key === 'jobtitleId' && !departmentId}
      onChoose={item => setChanged(handleSetKey(condition, key, item))}
    />
  )
  return (
    <ApprovalFilter
      canReset={isFiltering(condition)}
      onReset={() => setChanged({})}
      canApply={!!changed}
      onApply={() => onApply?.(condition)}
    >
      <View style={styles.form}>
        <ChoiceField
          label="Loại yêu cầu"
          position="single"
          items={[allTypes, ...REQUEST_TYPE_ARRAY]}
          chosen={condition.typeRequest ?? allTypes}
          onChoose={item => setChanged(handleSetKey(condition, 'typeRequest', item.type < 0 ? undefined : item))}
        />
        <LoadView load={departments} waiting={<RowPlaceholders count={2} />}>
          {known => (
            <>
              {row('Đơn vị', 'departmentId', known)}
              <LoadView load={jobtitles} waiting={<RowPlaceholders count={1} />}>
                {titles => row('Vị trí công việc', 'jobtitleId', titles)}
              </LoadView>
            </>
          )}
        </LoadView>
      </View>
    </ApprovalFilter>
  )
}

const styles = StyleSheet.create({ form: { gap: 12, paddingHorizontal: 16 } })
