/*
 * Asks for one of four assessments and hands it to `onSubmit`, which does the actual completing.
 * Three have fixed wording; the fourth takes the user's own words from a text field that shows
 * only while it is chosen. The choice and the words are kept here, while the parent owns `visible`
 * and the busy state. The button to finish stays off until the assessment has content.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors } from '@/kit/tokens'
import { LongText } from '@/record/page/AnswerFields'
import { FormSheet } from '@/record/page/FormSheet'
import { TFAssessType } from '@/services/tasks/internalRequestRules'
import { assessmentIcons } from '../shared/assessment'
import type { Assessment } from './steps'

/**
 * Kept at module level because the tiles compare by identity: `one === chosen` would fail after a
 * render that built new objects.
 */
const assessments: Assessment[] = [
  { type: TFAssessType.EXCELLENT, content: 'Góp ý xuất sắc' },
  { type: TFAssessType.POSSIBLE, content: 'Có tính khả thi' },
  { type: TFAssessType.POSITIVE, content: 'Góp ý tích cực' },
  { type: TFAssessType.OTHER, content: 'Nhận xét khác' },
]

type AssessProps = {
  visible: boolean
  isLoading?: boolean
  onToggleAssessSheet: () => void
  /**
   * Gets content that is never empty: the button that calls it is disabled without any.
   */
  onSubmit: (assessment: Assessment) => void
  /** Whether leaving the page would lose one's own words. */
  isAwaited?: boolean
  /** Offers to complete without an assessment. */
  onSkip?: () => void
}

/** What the request was worth, said as it is completed. The choice outlasts a closing, and so a failure. */
export function AssessBottomSheet(props: AssessProps) {
  const { visible, isLoading, isAwaited, onToggleAssessSheet, onSubmit, onSkip } = props
  const [chosen, setChosen] = useState<Assessment>()
  // Kept apart from the choice, so the text survives a switch to another tile and back.
  const [ownWords, setOwnWords] = useState('')
  const isOther = chosen?.type === TFAssessType.OTHER
  // Own words replace the tile's caption, trimmed: '  Tốt ' is submitted as 'Tốt', while blanks
  // alone give an empty content and keep the button off. Without this the caption itself would
  // count as the assessment.
  const assessment = isOther ? { ...chosen, content: ownWords.trim() } : chosen
  return (
    <>
      {isAwaited && <AskBeforeLeaving when={isOther && !!ownWords.trim()} />}
      <FormSheet
        isOpen={visible}
        onClose={onToggleAssessSheet}
        title="Nhận xét góp ý"
        isBusy={isLoading}
        footer={
          <>
            {onSkip && (
              <Button text="Không nhận xét" hierarchy="secondary-gray" style={styles.button} onPress={onSkip} />
            )}
            <Button
              text="Hoàn tất phiếu"
              disabled={!assessment?.content}
              isLoading={isLoading}
              style={styles.button}
              onPress={() => onSubmit(assessment!)}
            />
          </>
        }
      >
        <View role="radiogroup" style={styles.tiles}>
          {assessments.map(one => {
            // Each type in `assessments` needs an entry in `assessmentIcons`; one without would
            // make the render fail, as the `!` silences the compiler.
            const Picture = assessmentIcons[one.type]!
            const isChosen = one === chosen
            return (
              <Pressable
                key={one.type}
                role="radio"
                aria-checked={isChosen}
                onPress={() => setChosen(one)}
                style={[styles.tile, isChosen && styles.chosen]}
              >
                <Picture />
                <Text
                  preset={isChosen ? 'App/Body/14 - Semi Bold' : 'App/Body/14 - Regular'}
                  color={isChosen ? colors.text.accent : undefined}
                  text={one.content}
                />
              </Pressable>
            )
          })}
        </View>
        {isOther && (
          <LongText
            isRequired
            autoFocus
            label="Nhận xét của bạn"
            placeholder="Nhập nhận xét"
            value={ownWords}
            onChangeText={setOwnWords}
          />
        )}
      </FormSheet>
    </>
  )
}

const styles = StyleSheet.create({
  button: { paddingHorizontal: 4 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  tile: {
    flexGrow: 1,
    flexBasis: '40%',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 14,
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: borderRadius.card,
    backgroundColor: colors.background.primary,
  },
  chosen: { borderColor: colors.blue },
})
