/*
 * Turns the logs of a result into a list, where each entry reads as a sentence with its note and
 * age below. `sentenceOf` picks the words by status, and `ResultHistory` lays them out in the
 * order the logs came, without sorting them. Entries of status New are left out, and `hasHistory`
 * uses the same test, so it is true exactly when the list would have a row.
 */
import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import {
  type DeploymentLog,
  EDeployStoreApproveType as EApprove,
  EDeployDetailStoreStatus as EStatus,
  type ResultStatus,
} from '@/services/tasks/deployments/records'
import { resultLook } from '@/services/tasks/deployments/resultStatus'
import { LogNote, Name } from './CompletionSentence'
import { checkTime } from './periods'

/** Before the word, the word in its colour, and whether the author follows. */
type Sentence = [start: string, word: string, color?: string, isAnonymous?: boolean]

function sentenceOf(status: ResultStatus, storeApproveType: number): Sentence {
  const { text = '', color } = resultLook(status)?.log ?? {}
  // With Optional approval a completed result was not approved by anybody, so it falls through to
  // the last return and takes its word from `resultLook`.
  if (status === EStatus.Completed && storeApproveType !== EApprove.Optional) {
    return ['Kết quả được được', 'duyệt', color]
  }
  // No colour is given here, so the word is drawn with an undefined colour, unlike the others.
  if (status === EStatus.WaitingApprove) return ['Kết quả đã được', 'cập nhật']
  if (status === EStatus.Reject) return ['Kết quả được', text, color]
  // The last item is true for Update alone, which hides the author. The returns above leave it
  // undefined, so their author is named.
  return ['Kết quả đã được', text, color, status === EStatus.Update]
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
