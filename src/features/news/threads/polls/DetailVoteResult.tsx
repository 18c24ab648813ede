import { StyleSheet, View } from 'react-native'
import { RowList } from '@/kit/lists/RowList'
import { EndSpace } from '@/kit/page/EndSpace'
import { Screen } from '@/kit/page/Screen'
import { PersonRow } from '@/kit/people/PersonRow'
import { NoData } from '@/kit/states/NoData'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { IconTrue, IconWrong } from './marks'

/** Who chose one option of a poll, or gave one answer. */
export default function DetailVoteResult({ route: { params } }: ScreenProps<'DetailVoteResult'>) {
  const { title, subTitle, votes, hasResult, isCorrectResult } = params
  return (
    <Screen title={title}>
      {hasResult && (
        <View style={styles.result}>
          {isCorrectResult ? <IconTrue /> : <IconWrong />}
          <Text text={`Đáp án ${isCorrectResult ? 'đúng' : 'sai'}`} />
        </View>
      )}
      {votes?.length ? (
        <RowList
          rows={votes}
          keyOf={({ zeniId, userId, name }) => zeniId ?? `${userId} ${name}`}
          header={<Text preset="App/Heading/H3" style={styles.subTitle} text={subTitle} />}
          footer={
            <View style={styles.end}>
              <EndSpace />
            </View>
          }
          renderRow={({ zeniId, name, userId, userJobtitleName }, index) => (
            <View style={[styles.voter, commonStyle.getExtendRadiusStyle(index === 0, index === votes.length - 1)]}>
              <View style={index === votes.length - 1 && styles.withoutLine}>
                <PersonRow zeniId={zeniId} name={name} text={[userId, userJobtitleName].filter(Boolean).join(' - ')} />
              </View>
            </View>
          )}
        />
      ) : (
        <NoData icon="no_friends" content="Chưa ai lựa chọn bình chọn này" />
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({
  result: { ...commonStyle.rowCenter, justifyContent: 'center', gap: 8, paddingTop: 12 },
  subTitle: { paddingHorizontal: 16, paddingVertical: 12 },
  voter: { marginHorizontal: 16, overflow: 'hidden', backgroundColor: colors.background.primary },
  withoutLine: { marginBottom: -1 },
  end: { paddingTop: 32 },
})
