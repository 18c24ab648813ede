import { StyleSheet, View } from 'react-native'
import { InfoUser } from '@/kit/people/InfoUser'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { Id } from '@/services/hr/employee'

type SaidByProps = {
  /** "Kết luận bởi" */
  before?: string
  zeniId: Id | undefined
  name?: string
  /** "lúc 08/03/2031 15:20" */
  after?: string
}

/** A person's name, which opens their card, within a line of text. */
export const SaidBy = ({ before, zeniId, name, after }: SaidByProps) => (
  <View style={styles.line}>
    {/* The name brings the blank behind it along. */}
    {!!before && <Text color={colors.text.secondary} text={`${before}\u00a0`} />}
    <InfoUser zeniId={zeniId} fullName={name} textStyleProps={styles.name} />
    {!!after && <Text color={colors.text.secondary} text={after} />}
  </View>
)

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap' },
  // As large as the words around it, on every phone.
  name: { fontSize: 14 },
})
