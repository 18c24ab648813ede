/*
 * Draws a row of wrapping tiles, the first counting all the leaves it is given and each later one
 * those of a single status. The table of tiles is built once, when the module loads; the counts
 * are taken from the list at each render, so no state is kept.
 */
import { StyleSheet, View } from 'react-native'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { borderRadius, commonStyle } from '@/kit/tokens'
import type { Leave } from '@/services/hr/leave/leave'
import { ELeaveStatus, leaveLooks, leaveStatuses } from '@/services/hr/leave/leaveStatus'

const { APPROVED } = ELeaveStatus
/**
 * `name` is also the React key of its tile, so no two rows may share one.
 */
const counters = [
  { name: 'Phiếu đã tạo', backgroundColor: '#EAF2FF', color: settingApp.blueSky, status: undefined },
  // What stands comes first.
  ...[APPROVED, ...leaveStatuses.filter(status => status !== APPROVED)].map(status => ({
    ...leaveLooks[status].tile,
    status,
  })),
]

/**
 * The first row has no status, and `!status` then lets each leave through. Two waiting leaves and
 * an approved one give 3 in the first tile and 1 in the approved tile next to it.
 */
export const Counters = ({ leaves }: { leaves: Leave[] }) => (
  <View style={styles.tiles}>
    {counters.map(({ name, backgroundColor, color, status }) => (
      <View key={name} style={[styles.tile, { backgroundColor }]}>
        <Text
          color={color}
          style={styles.count}
          text={String(leaves.filter(one => !status || one.status === status).length)}
        />
        <Text color={color} style={styles.name} text={name} />
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  tiles: { ...commonStyle.card, flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 12 },
  tile: { ...commonStyle.center, flexGrow: 1, flexBasis: '40%', minHeight: 68, borderRadius: borderRadius.element },
  count: { fontSize: 18, lineHeight: 26, fontWeight: '600' },
  name: { fontWeight: '500', textAlign: 'center' },
})
