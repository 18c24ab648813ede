import { StyleSheet, View } from 'react-native'
import { Text, type TextPreset } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { Id } from '@/services/hr/employee'
import { InfoUser } from '@/widgets/people/InfoUser'

type SaidByProps = {
  /** "Kết luận bởi" */
  before?: string
  beforeColor?: string
  beforePreset?: TextPreset
  zeniId: Id | undefined
  name?: string
  /** "lúc 08/03/2031 15:20" */
  after?: string
}

/** A person's name, which opens their card, within a line of text. */
export const SaidBy = ({ before, beforeColor, beforePreset, zeniId, name, after }: SaidByProps) => (
  <View style={styles.line}>
    {!!before && <Text preset={beforePreset} color={beforeColor ?? colors.text.secondary} text={before} />}
    <InfoUser zeniId={zeniId} fullName={name} />
    {!!after && <Text color={colors.text.secondary} text={after} />}
  </View>
)

const styles = StyleSheet.create({ line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 } })
