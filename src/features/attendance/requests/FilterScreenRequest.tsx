/*
 * Edits a draft of the request filter by type, department and job title, and hands it back through
 * onApply. The draft starts from the filter in force and is changed through handleSetKey, while
 * the caller keeps its own filter until the draft is applied. Job titles depend on the department,
 * so their row waits for the departments first and then for its own load.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { ChoiceField } from '@/kit/fields/ChoiceField'
import type { Choice } from '@/kit/fields/ChoiceRow'
import { FilterRow } from '@/kit/lists/FilterRow'
import { FilterScreen } from '@/kit/lists/FilterScreen'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { LoadView } from '@/kit/states/LoadView'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { UnitRow } from '../shared/UnitRow'
import { handleSetKey, isFiltering, type RequestFilter } from './filter'
import { REQUEST_TYPE_ARRAY } from './request'

export default function FilterScreenRequest({ route }: ScreenProps<'FilterScreenRequest'>) {
  // Opened without params, the draft starts empty and applying it calls nothing.
  const { condition: applied = {}, onApply } = route.params ?? {}
  const [condition, setCondition] = useState<RequestFilter>(applied)
  const departmentId = condition.departmentId?.id
  const departments = useLoad(VelmoraHr.getApproveDepartments, [])
  // Without a department there is nothing to ask the service for, and an empty list stands in for
  // the answer.
  const jobtitles = useLoad(
    async () => (departmentId ? VelmoraHr.getJobtitlesOfDepartment(departmentId) : { data: [] }),
    [departmentId],
  )

  // One builder serves both rows, as `key` says which field is read and written. The choice is
  // made on another route, so the updater form puts it on the newest draft and not on the one this
  // render saw.
  const row = (title: string, key: 'departmentId' | 'jobtitleId', entries: Choice[]) => (
    <UnitRow
      route="ModalScreenRequest"
      title={title}
      type={key}
      data={entries}
      chosen={condition[key]}
      position={key === 'departmentId' ? 'middle' : 'last'}
      lacksDepartment={key === 'jobtitleId' && !departmentId}
      onChoose={item => setCondition(old => handleSetKey(old, key, item))}
    />
  )
  // Called without an item it takes the type out again, which the row's onClear relies on.
  const chooseType = (item?: RequestFilter['typeRequest']) =>
    setCondition(old => handleSetKey(old, 'typeRequest', item))
  // Resetting empties the draft only; the filter that was passed in is left as it is.
  return (
    <FilterScreen
      canReset={isFiltering(condition)}
      onReset={() => setCondition({})}
      onApply={() => onApply?.(condition)}
    >
      <View>
        <ChoiceField
          label="Loại yêu cầu"
          items={REQUEST_TYPE_ARRAY}
          chosen={REQUEST_TYPE_ARRAY.find(({ id }) => id === condition.typeRequest?.id)}
          onChoose={chooseType}
          renderRow={open => (
            <FilterRow
              title="Loại yêu cầu"
              text={condition.typeRequest?.name}
              emptyText="Tất cả"
              position="first"
              onPress={open}
              onClear={() => chooseType()}
            />
          )}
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
    </FilterScreen>
  )
}
