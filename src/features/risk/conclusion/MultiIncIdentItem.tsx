import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { toggled } from '@/core/toggled'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { CollapsedView, moveAlong } from '@/record/page/Block'
import type { Id } from '@/services/hr/employee'
import { EConfirmation } from '@/services/tasks/risk/codes'
import type { RMConclusion, RMHandleableDepartment } from '@/services/tasks/risk/records'
import { OrderPages } from '../shared/FooterList'
import { Arrears, ConclusionLines } from './ConclusionLines'
import { AddNowButton, ConfirmationMark, type LiabilityForm } from './ConfirmationMark'
import { confirmationOf, explanationStatus } from './conclusions'
import { LiabilityRates } from './ModalLiabilityRate'

type MultiIncIdentItemProps = {
  orders: RMConclusion[]
  departmentName: string
  handleableDepartment: RMHandleableDepartment | undefined
  allowHandleDeparts: Id[]
  form: Omit<LiabilityForm, 'conclusion'>
}

/** The orders of a section, each with its own conclusion. */
export function MultiIncIdentItem(props: MultiIncIdentItemProps) {
  const { orders, departmentName, handleableDepartment, allowHandleDeparts, form } = props
  const [opened, setOpened] = useState<Id[]>([])
  const toggle = (id: Id) => {
    moveAlong(300)
    setOpened(old => toggled(old, id))
  }
  return (
    <>
      <OrderPages rows={orders}>
        {(row, isLast) => {
          const { conclusionId, orderCode = '', namePartner } = row
          const isOpen = opened.includes(conclusionId)
          const state = confirmationOf(row, allowHandleDeparts)
          const ownForm = { ...form, conclusion: row, titleName: `Bổ sung trách nhiệm đơn hàng ${orderCode}` }
          const explanation = handleableDepartment?.explanations?.find(one => one.orderCode === orderCode)
          return (
            <View key={conclusionId} style={[styles.order, !isLast && styles.line]}>
              <View style={styles.top}>
                <Pressable aria-expanded={isOpen} onPress={() => toggle(conclusionId)} style={styles.code}>
                  <Icon name={isOpen ? 'minus_square' : 'plus_square'} size={20} color={colors.text.tertiary} />
                  <Text numberOfLines={1} style={styles.codeText} text={orderCode} />
                </Pressable>
                <ConfirmationMark state={state} form={ownForm} />
                <Arrears isArrears={row.isArrears} />
              </View>
              <View style={styles.inner}>
                {state === EConfirmation.responConfirm && (
                  <View style={styles.add}>
                    <AddNowButton state={state} form={ownForm} />
                  </View>
                )}
                <CollapsedView isCollapsed={!isOpen} duration={300}>
                  <View style={styles.lines}>
                    <ConclusionLines
                      row={row}
                      state={state}
                      status={namePartner ? undefined : explanationStatus(explanation)}
                    />
                  </View>
                </CollapsedView>
              </View>
            </View>
          )
        }}
      </OrderPages>
      <LiabilityRates data={orders} departmentName={departmentName} />
    </>
  )
}

const styles = StyleSheet.create({
  order: { paddingVertical: 4 },
  line: { borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  top: { ...commonStyle.rowCenter, gap: 12, minHeight: 40 },
  code: { ...commonStyle.rowCenter, flex: 1, gap: 8, minHeight: 40 },
  codeText: { flexShrink: 1 },
  inner: { paddingLeft: 28 },
  add: { paddingBottom: 8 },
  lines: { paddingVertical: 8 },
})
