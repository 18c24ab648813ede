/*
 * Lists the orders of an incident page by page and matches each with the department's explanation
 * by order code. Pressing a row that offers a choice stores the explanation's id here, and one
 * AnswerOrder below the list then serves all rows. For risk types that deal in money, a total
 * follows the list.
 */
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { Id } from '@/services/hr/employee'
import { checkTypeMoneyArr } from '@/services/tasks/risk/codes'
import type { RMExplanation, RMFormData, RMHandleableDepartment } from '@/services/tasks/risk/records'
import { checkGroupIncident, formatMoney, totalMoney } from '@/services/tasks/risk/rules'
import { OrderPages } from '../shared/FooterList'
import { AnswerOrder } from './AnswerOrder'
import { CollapseTable } from './CollapseTable'
import { fieldsByType } from './orderFields'

type DetailTableProps = {
  /**
   * Just the two fields used here, so a caller doesn't need a complete form.
   */
  data: Pick<RMFormData, 'riskType' | 'dataTable'>
  handleableDepartment: RMHandleableDepartment
  /** The user answers for this department. */
  isAllowHandle?: boolean
}

/** The orders of an incident, with what one department says about each. */
export function DetailTable({ data, handleableDepartment, isAllowHandle }: DetailTableProps) {
  // A missing risk type counts as 0, which gives the lookups below a number to work with.
  const { riskType = 0, dataTable } = data
  // Keeps the id and not the object, so that after a reload the sheets work with the new
  // explanation instead of an old copy.
  const [chosenId, setChosenId] = useState<Id>()
  // Separate from the id, because closing the option sheet must not unmount AnswerOrder: its
  // confirmation sheet opens from state that would be lost with it.
  const [isChoosing, setIsChoosing] = useState(false)
  // Stays the same function across renders, which the memo of CollapseTable relies on. The state
  // setters are stable, so it needs no dependencies.
  const choose = useCallback((explanation: RMExplanation) => {
    setChosenId(explanation.id)
    setIsChoosing(true)
  }, [])
  // If the chosen explanation is no longer in the list, this is undefined and both sheets go away.
  const chosen = handleableDepartment.explanations?.find(({ id }) => isSameId(id, chosenId))
  return (
    <View>
      {!!fieldsByType[riskType] && (
        <OrderPages rows={dataTable ?? []}>
          {(order, lastItem) => (
            <CollapseTable
              key={order.orderCode}
              explanation={handleableDepartment.explanations?.find(({ orderCode }) => orderCode === order.orderCode)}
              onChoose={choose}
              {...{ order, riskType, handleableDepartment, isAllowHandle, lastItem }}
            />
          )}
        </OrderPages>
      )}
      {checkTypeMoneyArr.includes(riskType) && dataTable && (
        <Text preset="App/Body/14 - Semi Bold" style={styles.total}>
          {'Tổng cộng: '}
          <Text preset="App/Body/14 - Semi Bold" color={colors.text.accent} text={formatMoney(totalMoney(dataTable))} />
        </Text>
      )}
      {chosen && (
        <AnswerOrder
          explanation={chosen}
          department={handleableDepartment}
          groupIncidentType={checkGroupIncident(riskType)}
          isOpen={isChoosing}
          onClose={() => setIsChoosing(false)}
        />
      )}
    </View>
  )
}

/**
 * The line separates the total from the orders, whose last row has none of its own.
 */
const styles = StyleSheet.create({
  total: { marginTop: 12, paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.separator.opaque },
})
