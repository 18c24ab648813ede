import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { renditionOf } from '@/kit/media/AsyncImage'
import { Picture } from '@/kit/media/Picture'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import type { ExamItem, ExamOption } from '@/services/ic/learning/exam'
import { kindNames, mapTextByType } from './legends'
import { useHelps } from './QuestionList'

/** Words are darker than frames, to be read on white. */
export const marks = {
  right: { ink: colors.green70, frame: '#83DEBF' },
  wrong: { ink: colors.red, frame: '#FDA19E' },
}
export type Mark = keyof typeof marks

type QuestionCardProps = {
  question: ExamItem
  /** At the upper right: its points, or that it is still open. */
  note?: string
  noteColor?: string
  isFramed?: boolean
  children: ReactNode
}

export function QuestionCard({ question, note, noteColor, isFramed, children }: QuestionCardProps) {
  const { order, questionType = 0, name, description, attachment } = question
  const { showLegend, showPicture } = useHelps()
  const kind = kindNames[questionType]
  const badge = <Text preset="App/Caption/12 - Regular" color={colors.text.secondary} text={kind} />
  return (
    <View style={[styles.card, isFramed && { borderColor: noteColor }]}>
      <View style={styles.top}>
        <Text preset="App/Body/14 - Semi Bold" color={colors.blue} text={`Câu ${order}`} />
        {mapTextByType(questionType) ? (
          <Pressable aria-label={`Chú thích: ${kind}`} onPress={() => showLegend(questionType)} style={styles.badge}>
            {badge}
            <Icon name="info_circle" size={14} color={colors.text.tertiary} />
          </Pressable>
        ) : (
          !!kind && <View style={styles.badge}>{badge}</View>
        )}
        {!!note && <Text preset="App/Caption/12 - Semi Bold" color={noteColor} style={styles.note} text={note} />}
      </View>
      <Wording name={name} description={description} />
      {!!attachment?.url && (
        <Pressable aria-label={`Xem ảnh của câu ${order}`} onPress={() => showPicture(attachment.url)}>
          <QuestionPicture url={attachment.url} />
        </Pressable>
      )}
      {children}
    </View>
  )
}

export const Wording = ({ name, description }: Pick<ExamItem, 'name' | 'description'>) => (
  <View>
    <Text preset="App/Heading/H3" text={name} />
    {!!description && <Text color={colors.text.tertiary} text={description} />}
  </View>
)

export const QuestionPicture = ({ url }: { url: string }) => (
  <Picture from={[url]} fit="contain" style={styles.picture} />
)

/** It stands beside the option's own row, so that enlarging it chooses nothing. */
export function OptionPicture({ option: { name, attachment }, mark }: { option: ExamOption; mark?: Mark }) {
  const { showPicture } = useHelps()
  const url = attachment?.url
  if (!url) return null
  return (
    <Pressable aria-label={`Xem ảnh: ${name ?? ''}`} onPress={() => showPicture(url)} style={styles.holder}>
      <Picture
        from={[renditionOf(url, 'small'), url]}
        fit="contain"
        style={[styles.small, mark && { borderColor: marks[mark].ink }]}
      />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  card: {
    gap: 10,
    marginHorizontal: 16,
    marginTop: 12,
    padding: 14,
    borderRadius: borderRadius.card,
    borderWidth: 1,
    borderColor: colors.background.primary,
    backgroundColor: colors.background.primary,
  },
  top: { ...commonStyle.rowCenter, gap: 8 },
  badge: {
    ...commonStyle.rowCenter,
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 11,
    backgroundColor: colors.gray20,
  },
  note: { flex: 1, textAlign: 'right' },
  picture: { height: 160, borderRadius: borderRadius.element },
  holder: { alignSelf: 'flex-start', marginLeft: 46, marginBottom: 8 },
  small: { width: 160, height: 90, borderRadius: borderRadius.element, borderWidth: 1, borderColor: '#E8EAED' },
})
