import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { STATUS_COLOR_LOG, STATUS_LOG } from '@/services/tasks/deployments/badges'
import {
  type DeploymentLog,
  EDeployStoreApproveType as EApprove,
  EDeployDetailStoreStatus as EStatus,
} from '@/services/tasks/deployments/records'
import { LogNote, Name } from './CompletionSentence'
import { checkTime } from './periods'

/** Before the word, the word in its colour, and whether the author follows. */
type Sentence = [start: string, word: string, color?: string, isAnonymous?: boolean]

function sentenceOf(status: number, storeApproveType: number): Sentence {
  if (status === EStatus.Completed && storeApproveType !== EApprove.Optional) {
    return ['Kết quả được được', 'duyệt', STATUS_COLOR_LOG[EStatus.Completed]]
  }
  if (status === EStatus.WaitingApprove) return ['Kết quả đã được', 'cập nhật']
  if (status === EStatus.Reject) return ['Kết quả được', 'yêu cầu xử lý lại', STATUS_COLOR_LOG[EStatus.Reject]]
  return ['Kết quả đã được', STATUS_LOG[status] ?? '', STATUS_COLOR_LOG[status], status === EStatus.Update]
}

const hasHappened = ({ status }: DeploymentLog) => status !== EStatus.New
export const hasHistory = ({ logs }: { logs: DeploymentLog[] | null }) => !!logs?.some(hasHappened)

/** Everything that happened to a result since it was given out, the newest first. */
type ResultHistoryProps = { logs: DeploymentLog[] | null; storeApproveType: number }

export const ResultHistory = ({ logs, storeApproveType }: ResultHistoryProps) => (
  <View role="list" style={styles.list}>
    {logs?.filter(hasHappened).map(({ status, createdAt, createdByName, description }, index) => {
      const [start, word, color, isAnonymous] = sentenceOf(status, storeApproveType)
      return (
        <View key={index} role="listitem" style={styles.entry}>
          <Text>
            {start} <Text color={color} text={word} />
            {!isAnonymous && (
              <>
                {' bởi '}
                <Name>{createdByName}</Name>
              </>
            )}
          </Text>
          <LogNote text={description} />
          <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={checkTime(createdAt)} />
        </View>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  list: { gap: 12 },
  entry: { gap: 2, paddingLeft: 12, borderLeftWidth: 2, borderLeftColor: colors.separator.opaque },
})
