import { StyleSheet, View } from 'react-native'
import { commonStyle } from '@/kit/tokens'
import type { RMHandleableDepartment } from '@/services/tasks/risk/records'
import { Arrears, ConclusionLines } from './ConclusionLines'
import { AddNowButton, type LiabilityForm } from './ConfirmationMark'
import { type Confirmation, explanationStatus } from './conclusions'
import type { ConclusionRow } from './feature'
import { LiabilityRates } from './ModalLiabilityRate'

type IncidentItemProps = {
  item: ConclusionRow
  departmentName: string
  handleableDepartment: RMHandleableDepartment | undefined
  typeConfirmation: Confirmation
  form: Omit<LiabilityForm, 'conclusion'>
}

/** One conclusion for everything that a department has to do with the incident. */
export function IncidentItem({
  item,
  departmentName,
  handleableDepartment,
  typeConfirmation,
  form,
}: IncidentItemProps) {
  const { isPeculiarity } = form
  return (
    <View style={styles.item}>
      <View style={styles.top}>
        <Arrears isArrears={item.isArrears} />
        <AddNowButton state={typeConfirmation} form={{ ...form, conclusion: item, departmentName }} />
      </View>
      <ConclusionLines
        row={item}
        state={typeConfirmation}
        isPeculiarity={isPeculiarity}
        status={item.namePartner ? undefined : explanationStatus(handleableDepartment?.explanations?.[0])}
      />
      {isPeculiarity && item.child && <LiabilityRates data={item.child} departmentName={departmentName} />}
    </View>
  )
}

const styles = StyleSheet.create({ item: { gap: 12 }, top: commonStyle.flexRowCenterBetween })
