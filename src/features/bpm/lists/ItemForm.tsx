import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatDate } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { Fact, type FactProps } from '@/kit/page/Fact'
import { useFontScale } from '@/kit/text/fontScale'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ListedForm } from '@/services/tavro/form'
import { ItemCurrentAction } from '../common/ItemCurrentAction'
import { formStatusConfig } from '../common/looks'

type ItemFormProps = {
  data: ListedForm
  handleShowMultiRound: (form: ListedForm) => void
  handleShowMultiApprover: (form: ListedForm) => void
}

export const standingOf = (form: ListedForm) => ({
  formStatus: form.status,
  formCreatedBy: form.createdBy,
  formCanceledBy: form.canceledBy,
})

export const ItemForm = memo(({ data, handleShowMultiRound, handleShowMultiApprover }: ItemFormProps) => {
  const { id, code, flowId, flowTitle, description, personInCharge, departmentInCharge, createdAt } = data
  const rounds = data.currentActions ?? []
  const status = formStatusConfig.find(({ value }) => value === data.status)
  return (
    <View style={styles.card}>
      <Pressable onPress={() => open('FormDetailScreen', { id, code, flowId })} style={styles.facts}>
        <View style={commonStyle.flexRowCenterBetween}>
          <View style={styles.code}>
            <Text preset="App/Caption/12 - Semi Bold" color={colors.text.secondary} text={code || '-'} />
          </View>
          {status && <Text preset="App/Caption/12 - Semi Bold" color={status.backgroundColor} text={status.label} />}
        </View>
        <View>
          <Text preset="App/Body/16 - Semi Bold" numberOfLines={2} text={flowTitle} />
          {!!description && <Text color={colors.text.secondary} numberOfLines={2} text={description} />}
        </View>
        <View style={styles.columns}>
          <Column label="Người đề xuất" text={personInCharge?.fullName} />
          <Column label="Đơn vị" text={departmentInCharge?.departmentName} />
          <Column label="Ngày tạo" text={createdAt && formatDate(createdAt, 'DD/MM/YYYY')} />
        </View>
      </Pressable>
      <ItemCurrentAction
        {...standingOf(data)}
        data={rounds[0]}
        numberOfRounds={rounds.length}
        handleShowMultiRound={() => handleShowMultiRound(data)}
        handleShowMultiApprover={() => handleShowMultiApprover(data)}
        style={styles.round}
      />
    </View>
  )
})

/** Three stand side by side, while there is room. */
const Column = (fact: FactProps) => (
  <View style={[styles.column, { minWidth: 80 * useFontScale() }]}>
    <Fact lines={2} {...fact} />
  </View>
)

const styles = StyleSheet.create({
  card: commonStyle.card,
  facts: { gap: 8, padding: 16, paddingBottom: 12 },
  code: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 6, backgroundColor: colors.background.tertiary },
  columns: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  column: { flexGrow: 1, flexBasis: '28%' },
  round: { marginHorizontal: 16, paddingVertical: 12, borderTopWidth: 1, borderTopColor: colors.separator.opaque },
})
