import { StyleSheet } from 'react-native'
import { Text } from '@/kit/text/Text'
import { statusShiftTicket } from '@/services/hr/attendance/schedule'

export function StatusChip({ status }: { status: number }) {
  const { name, color, borderColor, back } = statusShiftTicket(status)
  return (
    <Text
      preset="App/Caption/12 - Semi Bold"
      color={color}
      style={[styles.chip, { borderColor, backgroundColor: back }]}
      text={name}
    />
  )
}

const styles = StyleSheet.create({
  chip: { alignSelf: 'flex-start', paddingHorizontal: 8, paddingVertical: 2, borderWidth: 1.5, borderRadius: 4 },
})
