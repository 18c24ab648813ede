import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import type { Load } from '@/core/load/useLoad'
import { searchASCII } from '@/core/text/foldText'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Sheet } from '@/kit/sheets/Sheet'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { Named, Shift } from '@/services/hr/attendance/shift'
import { type ETypeModal, MODAL_LIST_CHOOSE_ITEM } from '../face/pickers'

type Item = Named & Partial<Pick<Shift, 'timeframes'>>

type ModalChooseItemProps = {
  type: ETypeModal
  isOpen: boolean
  onClose: () => void
  list: Item[]
  /** How the list's loading went. */
  load?: Load<Item[]>
  idSelected?: number | null
  onChangeSelected: (id: number) => void
}

export const nextShiftText = ({ name, timeframes }: Item) =>
  `${name}[${timeframes?.[0]?.checkInTime || '--'} - ${timeframes?.[0]?.checkOutTime || '--'}]`

/** The lists of the check-in form. That of the next shifts is only to be read. */
export function ModalChooseItem({ type, list, load, idSelected, onChangeSelected, ...sheet }: ModalChooseItemProps) {
  const { title, placeHolder, isSearch, isNextShift } = MODAL_LIST_CHOOSE_ITEM.find(one => one.type === type)!
  const [query, setQuery] = useState('')
  if (isNextShift) {
    return (
      <Sheet {...sheet} title={title}>
        <ScrollView>
          {list.map(shift => (
            <Text key={shift.id} style={styles.shift} text={nextShiftText(shift)} />
          ))}
          {!list.length && <StateView failure={load?.failure} onRetry={load?.reload} />}
        </ScrollView>
      </Sheet>
    )
  }
  return (
    <ChoiceSheet
      {...sheet}
      title={title}
      items={list.filter(({ name }) => searchASCII(name, query))}
      load={load}
      onSearch={isSearch ? setQuery : undefined}
      searchPlaceholder={placeHolder || undefined}
      isChosen={({ id }) => id === idSelected}
      onChoose={({ id }) => onChangeSelected(id)}
    />
  )
}

const styles = StyleSheet.create({
  shift: {
    marginHorizontal: 20,
    paddingVertical: 15,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
})
