import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { InfoUser } from '@/kit/people/InfoUser'
import { FoldingBlock } from '@/record/page/Block'
import { InfoLine } from '@/record/page/InfoLine'
import type { Id } from '@/services/hr/employee'

/** A section that its title folds away. */
export const CollapseCustom = ({ label, children }: { label: string; children: ReactNode }) => (
  <FoldingBlock title={label} foldTime={300}>
    {children}
  </FoldingBlock>
)

type LineItemProps = {
  label: string
  content?: string | null
  /** In place of the text: their names, which open their cards. */
  listEmployee?: { zeniId: Id; name?: string }[]
  /** In place of the text. */
  children?: ReactNode
}

/** One labelled value. */
export const LineItem = ({ label, content, listEmployee, children }: LineItemProps) =>
  listEmployee?.length || children ? (
    <InfoLine label={label}>{children || <PeopleNames people={listEmployee!} />}</InfoLine>
  ) : (
    <InfoLine label={label} text={content} missing="Không tìm thấy dữ liệu" />
  )

/** Names that open their cards, separated by commas. */
export const PeopleNames = ({ people }: { people: { zeniId: Id; name?: string }[] }) => (
  <View style={styles.names}>
    {people.map(({ zeniId, name }, place) => (
      <InfoUser
        key={zeniId}
        zeniId={zeniId}
        fullName={name}
        character={place < people.length - 1 ? ',' : ''}
        textStyleProps={styles.name}
      />
    ))}
  </View>
)

const styles = StyleSheet.create({ names: { flexDirection: 'row', flexWrap: 'wrap' }, name: { fontSize: 14 } })
