import { StyleSheet, View } from 'react-native'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { USER } from '@/services/tasks/deployments/records'

type AssigneeLineProps = {
  assignType: number
  /** The person of a person's work; a user who was assigned by hand comes first. */
  name?: string | null
  assignedUser?: { userName: string } | null
  /** For works of stores: their number; without it, the people are named. */
  storeCount?: number
  people?: { userName?: string }[]
  /** Each that holds draws the mark of the user once. */
  marks?: boolean[]
}

/** Who has to do a work, on one line of its row. */
export function AssigneeLine({
  assignType,
  name,
  assignedUser,
  storeCount,
  people = [],
  marks = [],
}: AssigneeLineProps) {
  const textOf = () => {
    if (assignedUser) return assignedUser.userName
    if (assignType === USER) return name
    return storeCount === undefined ? people.map(({ userName }) => userName).join(',') : `${storeCount} cửa hàng`
  }
  return (
    <View style={styles.line}>
      <Text
        preset="App/Caption/12 - Regular"
        color={colors.text.accent}
        numberOfLines={1}
        style={styles.text}
        text={textOf() ?? ''}
      />
      {marks.map((isMine, index) => isMine && <SvgCP.iconAssignCurrentUser key={index} />)}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { flexShrink: 1 },
})
