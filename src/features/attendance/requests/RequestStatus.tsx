/*
 * Shows the status of a request as a coloured dot beside its title, both taken from STATUS_ARRAY.
 */
import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import type { EmployeeRequest } from '@/services/hr/employeeRequest'
import { STATUS_ARRAY } from './request'

export function RequestStatus({ status }: Pick<EmployeeRequest, 'status'>) {
  // A status that has no entry gives undefined, and then nothing is drawn instead of failing on
  // its colours.
  const look = STATUS_ARRAY[status]
  return (
    look && (
      <View style={styles.status}>
        <View style={[styles.dot, { backgroundColor: look.iconColor }]} />
        <Text preset="App/Caption/12 - Semi Bold" color={look.color} text={look.title} />
      </View>
    )
  )
}

const styles = StyleSheet.create({
  status: { ...commonStyle.rowCenter, gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
})
