import { StyleSheet, View } from 'react-native'
import { formatTime } from '@/core/time/formatTime'
import { Icon } from '@/kit/icons/Icon'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { lateMark } from './text'

type DeadlineLineProps = {
  /** "Thời hạn đề xuất:" */
  label: string
  deadline: string | undefined
  isLate: boolean
  withSeconds?: boolean
  /** Makes a late one stand out further, where it is one of several. */
  isBoldWhenLate?: boolean
}

/** Until when somebody may answer, and whether that has passed. */
export function DeadlineLine({ label, deadline, isLate, withSeconds, isBoldWhenLate }: DeadlineLineProps) {
  const time = formatTime(deadline, withSeconds ? 'DD/MM/YYYY HH:mm:ss' : 'DD/MM/YYYY HH:mm', true)
  return (
    <View style={styles.line}>
      <Icon name="calendar" size={16} color={colors.text.tertiary} />
      <Text color={colors.text.secondary} style={styles.words}>
        {`${label} `}
        <Text
          preset={isLate && isBoldWhenLate ? 'App/Body/14 - Semi Bold' : undefined}
          color={isLate ? settingApp.redLigth : colors.text.primary}
        >
          {time.replace(' ', '\u00a0')}
          {isLate && ` ${lateMark}`}
        </Text>
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({ line: { ...commonStyle.rowCenter, gap: 8 }, words: { flex: 1 } })
