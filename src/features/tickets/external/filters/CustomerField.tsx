/*
 * Lets a filter look for a text in one of the customer's details. The upper field opens a sheet to
 * choose the detail and the lower one takes the text. Both report just the property that changed,
 * so the owner has to merge it into its filter. Only the sheet's open state is kept here.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { PickField } from '@/kit/fields/PickField'
import { TextFields } from '@/kit/fields/TextFields'
import { MoreOptionCustomer } from './MoreOptionCustomer'
import { customerOptions, type HandlingFilter } from './query'

type CustomerFieldProps = { filter: HandlingFilter; onChange: (change: HandlingFilter) => void }

/** One of the customer's details, and the text to look for in it. */
export function CustomerField({ filter, onChange }: CustomerFieldProps) {
  // Until the user chooses, the first option is merely shown: it isn't written to the filter,
  // whose `optionCustomer` stays undefined.
  const { optionCustomer = customerOptions[0]!, optionTextValue = '' } = filter
  const [isShowOptionCustom, setIsShowOptionCustom] = useState(false)
  return (
    <>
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
          onChangeText={text => onChange({ optionTextValue: text })}
        />
      </View>
      <MoreOptionCustomer
        isShow={isShowOptionCustom}
        chosen={optionCustomer}
        handleClose={() => setIsShowOptionCustom(false)}
        handleConfirm={option => onChange({ optionCustomer: option })}
      />
    </>
  )
}
