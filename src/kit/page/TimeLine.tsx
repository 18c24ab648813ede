import { StyleSheet, View } from 'react-native'
import { settingApp } from '../settingApp'
import { Text } from '../text/Text'

type TimeLineEntry = {
  fullName: string
  actions: string
  /** As it is shown. */
  time: string
  reason?: string | null
}

/** Who did what, and when. */
export const TimeLine = ({ data }: { data: TimeLineEntry[] }) =>
  data.map(({ fullName, actions, time, reason }, index) => (
    <View key={index} style={styles.row}>
      <View style={styles.rail}>
        <View style={styles.line} />
        <View style={styles.dot} />
      </View>
      <View style={[styles.card, index > 0 && { marginTop: 10 }]}>
        <Text color="#0279C7" text={fullName} />
        <Text color={settingApp.colorText} text={actions} />
        {typeof reason === 'string' && <Text color={settingApp.colorText} text={`Lý do: ${reason}`} />}
        <Text preset="App/Caption/12 - Regular" color="#95a5a6" text={time} />
      </View>
    </View>
  ))

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  rail: { width: 20 },
  line: { position: 'absolute', left: 4, top: 0, bottom: 0, width: 2, backgroundColor: '#dfe4e8' },
  dot: { width: 10, height: 10, borderRadius: 5, marginTop: 10, backgroundColor: '#919eab' },
  card: { flex: 1, gap: 10, padding: 10, borderWidth: 1, borderColor: settingApp.colorSperator, borderRadius: 3 },
})
