import { StyleSheet, View } from 'react-native'
import { Card } from '@/kit/page/Cards'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { leaveLook } from '@/services/hr/leave/leaveStatus'

type StatusProps = { status: number; isRequestLeave?: boolean; approverNote?: string }

export function Status({ status, isRequestLeave, approverNote }: StatusProps) {
  const look = isRequestLeave ? { label: 'Đề nghị huỷ', color: '#FF9500' } : leaveLook(status)?.page
  return (
    <Card>
      <View style={styles.row}>
        <Text style={styles.title} text="Trạng thái" />
        <Text color={look?.color} style={[styles.title, styles.label]} text={look?.label} />
      </View>
      {!!approverNote?.trim() && (
        <View style={styles.note}>
          <Text style={styles.title} text="Ghi chú người duyệt" />
          <Text color="#8E8E93" style={styles.noteText} text={approverNote} />
        </View>
      )}
    </Card>
  )
}

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, justifyContent: 'space-between', minHeight: 50, marginVertical: -8 },
  title: { fontSize: 15 },
  label: { fontWeight: '600' },
  note: {
    gap: 2,
    marginTop: 8,
    paddingTop: 12,
    paddingBottom: 4,
    borderTopWidth: 1,
    borderTopColor: settingApp.colorSperator,
  },
  noteText: { fontSize: 13 },
})
