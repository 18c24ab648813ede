import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { failureText } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import { PickField } from '@/kit/fields/PickField'
import { TextFields } from '@/kit/fields/TextFields'
import { FilterScreen } from '@/kit/lists/FilterScreen'
import type { Filter, FilterLines } from '@/kit/lists/filterLines'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { boundActions, store, useAppState } from '@/store'
import { useFirm } from '../shared/firms'
import { ownDepartments } from '../shared/handling'
import { linesOf, statusOfTab } from './handlingFilter'
import { MoreOptionCustomer } from './MoreOptionCustomer'
import { type Criteria, customerOptions, type HandlingFilter } from './query'

function defaults(): HandlingFilter {
  const tab = store.getState().app.get_router_active
  return { listStatus: [statusOfTab(typeof tab === 'string' ? tab : tab?.router_active)] }
}

const forgetTab = () => boundActions.get_router_active(null)

export default function HandlingFilterScreen({ route }: ScreenProps<'Fillter_TFExternal_Assign'>) {
  const { dataSubmid, getSubmit, clearFill } = route.params ?? {}
  const lines = linesOf(
    useFirm(),
    useAppState(state => state.task.ticketMasterData),
  )
  const [filter, setFilter] = useState(() => dataSubmid ?? defaults())
  const { optionCustomer = customerOptions[0]!, optionTextValue = '' } = filter
  const [isShowOptionCustom, setIsShowOptionCustom] = useState(false)

  // The user's own departments come late, and never over what the user has done meanwhile.
  const wantsDefault = useRef(!dataSubmid)
  useEffect(() => {
    if (!wantsDefault.current) return
    ownDepartments().then(
      own => wantsDefault.current && own.length && setFilter(old => ({ listDepartCheck: own, ...old })),
      caught => wantsDefault.current && ToastShow('error', failureText(caught)),
    )
    return () => {
      wantsDefault.current = false
    }
  }, [])

  const clearAll = () => {
    wantsDefault.current = false
    forgetTab()
    clearFill?.()
  }
  return (
    <FilterScreen
      lines={lines}
      value={filter as Criteria as Filter<FilterLines>}
      onChange={change => setFilter(old => change(old as Criteria as Filter<FilterLines>))}
      onPick={pick => open('Fillter_TFExternal_Ass_Content', pick)}
      onClearLine={name => name === 'listStatus' && forgetTab()}
      onClear={clearAll}
      onApply={() => getSubmit?.(filter)}
    >
      <View>
        <PickField
          label="Thông tin khách hàng"
          text={optionCustomer.name}
          position="first"
          icon="chevron_down"
          onPress={() => setIsShowOptionCustom(true)}
        />
        <TextFields
          placeholder="Nhập thông tin cần tìm"
          position="last"
          inputMode={optionCustomer.key === 'customerPhoneNumber' ? 'tel' : 'text'}
          value={optionTextValue}
          debounceTime={0}
          onChangeText={text => setFilter(old => ({ ...old, optionTextValue: text }))}
        />
      </View>
      <MoreOptionCustomer
        isShow={isShowOptionCustom}
        chosen={optionCustomer}
        handleClose={() => setIsShowOptionCustom(false)}
        handleConfirm={option => setFilter(old => ({ ...old, optionCustomer: option }))}
      />
    </FilterScreen>
  )
}
