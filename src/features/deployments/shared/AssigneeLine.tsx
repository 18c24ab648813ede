import { StyleSheet, View } from 'react-native'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { useColleague } from '@/services/hr/useColleague'
import { USER, type WorkAssignment } from '@/services/tasks/deployments/records'

type AssigneeLineProps = {
  assignType: number
  /** Of a person's work. Not every service says their name. */
  person?: Pick<WorkAssignment, 'assignToUserId' | 'assignToUserName'>
  storeCount: number
  /** Each that holds draws the mark of the user once. */
  marks: boolean[]
}

/** Who has to do a work, on one line of its row: a person, or a number of stores. */
export function AssigneeLine({ assignType, person, storeCount, marks }: AssigneeLineProps) {
  const isPersonal = assignType === USER
  const colleague = useColleague(isPersonal && !person?.assignToUserName ? person?.assignToUserId : undefined)
  const name = person?.assignToUserName || colleague?.fullName
  return (
    <View style={styles.line}>
      <Text
        preset="App/Caption/12 - Regular"
        color={colors.text.accent}
        numberOfLines={1}
        style={styles.text}
        text={isPersonal ? name : `${storeCount} cửa hàng`}
      />
      {marks.map((isMine, index) => isMine && <SvgCP.iconAssignCurrentUser key={index} />)}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { flexShrink: 1 },
})
