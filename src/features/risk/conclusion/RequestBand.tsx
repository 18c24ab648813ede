import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatTime } from '@/core/time/formatTime'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { RMConclusion } from '@/services/tasks/risk/records'
import { checkDeadline } from '@/services/tasks/risk/rules'
import { DeadlineLine } from '../shared/DeadlineLine'
import { SaidBy } from '../shared/SaidBy'
import { YellowBand } from '../shared/YellowBand'

type RequestBandProps = { request: RMConclusion['request']; children?: ReactNode }

/** What the risk team wants to know of the responsibility, and until when. */
export function RequestBand({ request, children }: RequestBandProps) {
  const { createdBy, createdAt, deadline, content } = request ?? {}
  return (
    <YellowBand>
      {children}
      <View>
        {!!createdBy && <SaidBy before="Yêu cầu bởi" zeniId={createdBy} />}
        {!!createdAt && (
          <Text color={colors.text.secondary} text={`Lúc ${formatTime(createdAt, 'DD/MM/YYYY HH:mm:ss', true)}`} />
        )}
      </View>
      {!!deadline && <DeadlineLine label="Thời hạn bổ sung:" deadline={deadline} isLate={checkDeadline(1, deadline)} />}
      {!!content && (
        <>
          <View style={styles.line}>
            <Icon name="file" size={16} color={colors.text.tertiary} />
            <Text color={colors.text.secondary} text="Nội dung yêu cầu:" />
          </View>
          <SafeHtml html={content} />
        </>
      )}
    </YellowBand>
  )
}

const styles = StyleSheet.create({ line: { ...commonStyle.rowCenter, gap: 8 } })
