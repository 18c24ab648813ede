import { ScrollView, StyleSheet } from 'react-native'
import { Sheet } from '@/kit/sheets/Sheet'
import { dimensions } from '@/kit/tokens'
import type { ListedForm } from '@/services/tavro/form'
import type { ProcessAction } from '@/services/tavro/process'
import { ConfirmersSheet } from '../common/ConfirmersSheet'
import { ItemCurrentAction } from '../common/ItemCurrentAction'
import { standingOf } from './ItemForm'

/** The form whose rounds are shown, and the round whose confirmers are. */
export type Shown = { form?: ListedForm; round?: ProcessAction }

export default function RoundSheets({ form, round, onChange }: Shown & { onChange: (shown: Shown) => void }) {
  return (
    <>
      <Sheet
        isOpen={!!form}
        onClose={() => onChange({})}
        title="Danh sách vòng"
        height={dimensions.windowHeight / 2}
        pull="top"
      >
        <ScrollView contentContainerStyle={styles.list}>
          {form?.currentActions?.map(action => (
            <ItemCurrentAction
              key={action.id}
              {...standingOf(form)}
              data={action}
              shortItem
              handleShowMultiApprover={() => onChange({ form, round: action })}
            />
          ))}
        </ScrollView>
      </Sheet>
      <ConfirmersSheet action={round} onClose={() => onChange({ form })} />
    </>
  )
}

const styles = StyleSheet.create({ list: { paddingHorizontal: 16 } })
