import { StyleSheet, View } from 'react-native'
import { toggled } from '@/core/toggled'
import { Toggles } from '@/kit/fields/Toggles'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { ESettings, type PollSetting } from '@/services/ic/poll'

const names: Record<PollSetting, string> = {
  IsHideUserVoters: 'Ẩn người bình chọn',
  IsHideResultsVoted: 'Ẩn kết quả khi chưa chọn',
  IsMultipleOptions: 'Được chọn nhiều lựa chọn',
}

type SettingSwitchesProps = {
  settings: PollSetting[]
  onChange: (change: (settings: PollSetting[]) => PollSetting[]) => void
}

export const SettingSwitches = ({ settings, onChange }: SettingSwitchesProps) => (
  <View style={styles.card}>
    {ESettings.map((setting, index) => (
      <View key={setting} style={[styles.row, index > 0 && styles.line]}>
        <Text preset="App/Body/16 - Regular" style={styles.name} text={names[setting]} />
        <Toggles
          aria-label={names[setting]}
          active={settings.includes(setting)}
          onChange={() => onChange(old => toggled(old, setting))}
        />
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  card: { paddingLeft: 16, borderRadius: borderRadius.card, backgroundColor: colors.background.primary },
  row: { ...commonStyle.rowCenter, gap: 12, minHeight: 56, paddingVertical: 8, paddingRight: 16 },
  line: { borderTopWidth: 1, borderTopColor: colors.background.secondary },
  name: { flex: 1 },
})
