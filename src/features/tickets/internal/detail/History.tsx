/*
 * Writes out the steps of a request as sentences saying who did what, and to whom. The wording and
 * the ids come from the rules, and the ids are then looked up in the people and departments that
 * were loaded with the detail. A name that isn't found reads '--', and a step without a known
 * actor can't be pressed.
 */
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { showPerson } from '@/kit/people/PersonRow'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { checkStatusTextTitle } from '../shared/display'
import { Muted, Strong } from './Content'
import { actorOf, departmentOf, getStatusHistory, handlerOf, timeOf } from './rules'
import type { Detail } from './useRequest'

/** The steps of a request, the latest first. */
export function History({ detail: { request, people, departments } }: { detail: Detail }) {
  const { activities, departmentHandling } = request
  if (!activities?.length) return <Muted text="Chưa có cập nhật nào" />
  // Steps may not say which department they gave the request to. Of the last one the request itself knows it.
  const lastGiven = activities.findLastIndex(departmentOf)
  // Mapping comes before reversing, so `place` is the index that `lastGiven` was computed from. As
  // a key it also stays with its step when later ones are appended. `reverse` turns the new array,
  // not the request's own.
  return activities
    .map((step, place) => {
      const actor = people?.get(actorOf(step))
      const { title, textEnd, isChange } = getStatusHistory(step)
      // An object even when its id is undefined, so it tells that the step went to a department,
      // known or not.
      const department = departmentOf(step)
      const handler = handlerOf(step)
      // If steps 1 and 4 both gave the request away, only step 4 may use the request's own
      // department name; step 1 has to find its name by id.
      const to = department
        ? (place === lastGiven && departmentHandling?.department_Name) || departments?.get(department.id)?.name
        : people?.get(handler?.id)?.fullName
      return (
        <Pressable key={place} disabled={!actor} onPress={() => actor && showPerson(actor.zeniId)}>
          <View style={styles.top}>
            <Text preset="App/Body/14 - Semi Bold" style={styles.name} text={actor?.fullName || '--'} />
            <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={timeOf(step.createdAt)} />
          </View>
          <Text color={colors.text.tertiary}>
            {isChange && 'đã '}
            <Strong color={isChange ? colors.text.primary : checkStatusTextTitle(step.to?.status).color} text={title} />
            {textEnd && ` ${textEnd}`}
            {(department || handler) && <Text color={colors.text.accent} text={` ${to || '--'}`} />}
          </Text>
        </Pressable>
      )
    })
    .reverse()
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  name: { flex: 1 },
})
