import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataIfAny, dataOf } from '@/core/load/result'
import { usePagedList } from '@/core/load/usePagedList'
import { searchASCII } from '@/core/text/foldText'
import { SerializeParam } from '@/core/text/query'
import { Button } from '@/kit/buttons/Button'
import { choosable } from '@/kit/fields/ChoiceRow'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Avatar } from '@/kit/people/Avatar'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { getAvatar } from '@/services/avatars'
import { VelmoraHr } from '@/services/hr'
import type { Colleague } from '@/services/hr/employee'
import { VelmoraTavro } from '@/services/tavro'
import { PickList } from '../common/PickList'
import { type Criteria, type ListField, type ListKey, type Option, roundOptions, statusOptions } from './criteria'

const personOption = ({ zeniId, fullName, userId, mainPosition }: Colleague): Option => ({
  id: zeniId,
  name: fullName,
  note: [userId, mainPosition?.jobtitleName].filter(Boolean).join(' - '),
})

async function flowOptions(): Promise<Option[]> {
  const [flows, groups] = await Promise.all([
    VelmoraTavro.getBasicInfoProcess([]).then(dataOf),
    dataIfAny(VelmoraTavro.getAllFlowGroup()),
  ])
  return flows.map(flow => {
    const groupIds = flow.groupIds ?? [flow.flowGroupId]
    const names = groupIds.flatMap(id => groups?.find(group => group.id === id)?.name ?? [])
    return { id: flow.id, name: flow.title, note: names.join(', '), flow }
  })
}

async function onGetOptions(key: ListKey, draft: Criteria, page: number, query: string) {
  const whole = (data: Option[]) => ({ data, totalCount: data.length })
  if (key === 'personInCharges') {
    const { data, totalCount } = dataOf(await VelmoraHr.getListColleagueEmp(SerializeParam({ page, query })))
    return { data: data.map(personOption), totalCount }
  }
  if (key === 'departmentInCharges') {
    const { data, totalCount } = dataOf(await VelmoraHr.searchDepartmentsTicket(page, query))
    return { data: data.map(({ id, name }): Option => ({ id, name })), totalCount }
  }
  if (key === 'flowIds') return whole(await flowOptions())
  return whole(key === 'currentActionIds' ? roundOptions(draft.flowIds) : statusOptions)
}

type Props = { draft: Criteria; handleSubmit: (key: ListKey, chosen: Option[]) => void; close: () => void }

/** It is open while it has a field. */
export const ModalFilterOption = ({ field, ...props }: Props & { field?: ListField }) => (
  <Sheet
    isOpen={!!field}
    onClose={props.close}
    title={field?.label}
    pull="top"
    height={dimensions.windowHeight * (field?.placeHolder ? 0.9 : 0.7)}
  >
    {field && <Options key={field.key} {...props} field={field} />}
  </Sheet>
)

function Options({ field, draft, handleSubmit, close }: Props & { field: ListField }) {
  const { key, placeHolder, allTitle } = field
  const isPeople = key === 'personInCharges'
  const [chosen, setChosen] = useState(draft[key])
  const [query, setQuery] = useState('')
  // The service searches people and units; the other lists come whole.
  const asked = isPeople || key === 'departmentInCharges' ? query : ''
  const options = usePagedList(async page => ({ data: await onGetOptions(key, draft, page, asked) }), [asked])
  const rows = choosable(options.rows)
  const offered = query === asked ? rows : rows.filter(one => !one.isHeading && searchASCII(one.name, query))

  useEffect(() => {
    if (!isPeople || !chosen.length) return
    dataIfAny(VelmoraTavro.getListColleague(chosen.map(({ id }) => id))).then(people => {
      const fresh = people?.map(personOption)
      setChosen(before => before.map(one => fresh?.find(({ id }) => id === one.id) ?? one))
    })
  }, [])

  const submit = () => {
    handleSubmit(key, chosen)
    close()
  }
  return (
    <>
      {placeHolder && <SearchBox value={query} onSearch={setQuery} placeholder={placeHolder} />}
      <PickList
        {...{ offered, chosen }}
        load={options}
        onChange={setChosen}
        isSearching={!!query}
        restTitle={allTitle}
        renderItem={({ id, name, note }) => (
          <View style={styles.option}>
            {isPeople && <Avatar size={30} fontSize={15} name={name} picture={getAvatar(id, 'small')} />}
            <View style={styles.texts}>
              <Text preset="App/Body/16 - Regular" text={name} />
              {!!note && <Text color={colors.text.tertiary} numberOfLines={1} text={note} />}
            </View>
          </View>
        )}
      />
      <SheetFooter>
        <Button text="Bỏ chọn" hierarchy="secondary-gray" disabled={!chosen.length} onPress={() => setChosen([])} />
        <Button text="Xong" onPress={submit} />
      </SheetFooter>
    </>
  )
}

const styles = StyleSheet.create({ option: { ...commonStyle.rowCenter, gap: 12 }, texts: { flex: 1 } })
