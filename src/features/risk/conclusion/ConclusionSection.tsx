import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { CollapsedView, moveAlong } from '@/record/page/Block'
import type { Id } from '@/services/hr/employee'
import { EConfirmation } from '@/services/tasks/risk/codes'
import type { RMTicket } from '@/services/tasks/risk/records'
import { checkGroupIncident, isMultiOrder, isPeculiarity } from '@/services/tasks/risk/rules'
import { ConfirmationMark } from './ConfirmationMark'
import { confirmationOf, partnerNames, titleOf } from './conclusions'
import type { ConclusionRow } from './feature'
import { IncidentItem } from './IncidentItem'
import { MultiIncIdentItem } from './MultiIncIdentItem'

type ConclusionSectionProps = { ticket: RMTicket; row: ConclusionRow; allowHandleDeparts: Id[] }

/** What is concluded about one department, or about the partners of one kind. */
export function ConclusionSection({ ticket, row, allowHandleDeparts }: ConclusionSectionProps) {
  const [isOpen, setIsOpen] = useState(true)
  const toggle = () => {
    moveAlong(300)
    setIsOpen(!isOpen)
  }
  const riskType = ticket.formData?.riskType
  const orders = isMultiOrder(riskType) ? row.child : undefined
  const state = confirmationOf(row, allowHandleDeparts)
  const title = titleOf(row)
  const partners = partnerNames(row)
  const body = {
    form: { id: ticket.id, groupIncidentType: checkGroupIncident(riskType), isPeculiarity: isPeculiarity(riskType) },
    handleableDepartment: ticket.handleableDepartments?.find(one => isSameId(one.departmentId, row.departmentId)),
  }
  const form = { ...body.form, conclusion: row, departmentName: title }
  const isWaiting = orders?.some(order => confirmationOf(order, allowHandleDeparts) === EConfirmation.responConfirm)
  return (
    <View style={styles.section}>
      <View style={styles.band}>
        <Pressable aria-expanded={isOpen} onPress={toggle} style={styles.title}>
          <View style={styles.names}>
            <Text preset="App/Body/16 - Semi Bold" text={title} />
            {!!partners && <Text preset="App/Caption/12 - Regular" color={colors.text.secondary} text={partners} />}
          </View>
          {isWaiting && <SvgCP.iconWaringRm />}
        </Pressable>
        {!orders && <ConfirmationMark state={state} form={form} />}
        <Icon
          name={isOpen ? 'chevron_up' : 'chevron_down'}
          size={20}
          color={colors.text.tertiary}
          aria-label={`${isOpen ? 'Thu gọn' : 'Mở rộng'} ${title}`}
          onPress={toggle}
        />
      </View>
      <CollapsedView isCollapsed={!isOpen} duration={300}>
        <View style={styles.body}>
          {orders ? (
            <MultiIncIdentItem
              {...body}
              orders={orders}
              departmentName={title}
              allowHandleDeparts={allowHandleDeparts}
            />
          ) : (
            <IncidentItem {...body} item={row} typeConfirmation={state} departmentName={title} />
          )}
        </View>
      </CollapsedView>
    </View>
  )
}

const styles = StyleSheet.create({
  section: { ...commonStyle.card, overflow: 'hidden' },
  band: {
    ...commonStyle.rowCenter,
    gap: 12,
    minHeight: 50,
    paddingRight: 16,
    backgroundColor: settingApp.lightAccent,
  },
  title: { ...commonStyle.rowCenter, flex: 1, gap: 8, minHeight: 50, paddingLeft: 16, paddingVertical: 6 },
  names: { flex: 1 },
  body: { paddingHorizontal: 16, paddingVertical: 12 },
})
