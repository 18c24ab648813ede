import { StyleSheet, View } from 'react-native'
import { Card } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { EExamStatus } from '@/services/ic/learning/codes'
import { infoEssayArray, infoExamArray } from '../../common/examRows'
import { type PanelFacts, type PanelTable, panelGroups } from './panelRows'

const LAST_MINUTE = 60_000

const Cancelled = () => (
  <View style={styles.cancelled}>
    <Text color={colors.red70} text="Kết quả bị huỷ bởi giảng viên" />
  </View>
)

function Groups({ table, ...facts }: PanelFacts & { table: PanelTable }) {
  const { status, restTime = Number.POSITIVE_INFINITY } = facts
  const groups = panelGroups(table, facts)
  const isCancelled = status === EExamStatus.reject
  return groups.map(({ key, title, rows }) => (
    <Card key={key} title={title}>
      <View style={styles.divider} />
      <View>
        {rows.map(({ key, icon, label, value }) => (
          <View key={key}>
            <Fact icon={<View style={styles.circle}>{icon()}</View>} label={label}>
              <Text color={key === 'rest' && restTime <= LAST_MINUTE ? colors.red : undefined} style={styles.value}>
                {value || '-'}
                {key === 'score' && status === EExamStatus.waitingForExamEssay && (
                  <Text color="#987127" text=" (chưa bao gồm điểm tự luận)" />
                )}
              </Text>
            </Fact>
            {key === 'answers' && isCancelled && <Cancelled />}
          </View>
        ))}
      </View>
      {isCancelled && groups.length === 1 && <Cancelled />}
    </Card>
  ))
}

export const ExamContent = ({ isOutside, ...facts }: PanelFacts & { isOutside?: boolean }) =>
  isOutside ? (
    <StateView icon="clipboard_x" title="Không có dữ liệu bài thi do lượt học phát sinh ngoài hệ thống." />
  ) : (
    <Groups table={infoExamArray} {...facts} />
  )

/** For an exam with essays: it also tells who graded them, and when. */
export const EssayContent = (facts: PanelFacts) => <Groups table={infoEssayArray} {...facts} />

const styles = StyleSheet.create({
  divider: { height: 1, backgroundColor: colors.separator.opaque },
  circle: { ...commonStyle.center, width: 40, height: 40, borderRadius: 20, backgroundColor: '#EAF2FF' },
  value: { ...commonStyle.evenDigits, fontWeight: '500' },
  cancelled: { padding: 10, borderRadius: borderRadius.element, backgroundColor: '#FFEFEF' },
})
