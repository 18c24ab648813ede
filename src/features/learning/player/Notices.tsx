/*
 * Holds the sheets that the player opens around a lesson: confirming a start or a completion,
 * leaving unfinished work, a locked item, a passed exercise and a retest. They keep no state of
 * their own: the parent says whether a sheet is open and what its buttons do. The texts are
 * derived from the lesson, its standing or the exam result passed in.
 */
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { LearningTurnExam } from '@/services/ic/learning/exam'
import type { SubjectContentItem } from '@/services/ic/learning/subject'
import { ImageWithBackground } from '../common/Banners'
import { onGetButton } from './mainButton'
import { questionCount } from './panel/panelRows'
import { type Place, useStanding } from './useStanding'

type Shown = { isOpen: boolean; onClose: () => void }

/**
 * The order of the cases matters: an item that is itself an exam comes first, then a lesson
 * without questions, and what remains is a lesson with an exercise.
 */
function questionOf({ exam, lesson, name }: SubjectContentItem) {
  if (exam) {
    // A time that is missing or 0 means no limit; 45 gives "làm trong 45 phút" and the warning
    // that the clock runs on outside the exam.
    const time = exam.testTime
      ? `làm trong ${exam.testTime} phút. Thời gian vẫn được tính khi bạn rời khỏi bài thi.`
      : 'không giới hạn thời gian làm.'
    const text = `Bài thi có ${questionCount(exam)} câu hỏi, ${time}`
    return { title: 'Bắt đầu làm bài thi?', text, confirmText: 'Bắt đầu' }
  }
  // A missing lesson, a missing exam and an empty list of questions all end here. Past this line
  // lesson.exam is known to exist, which the code below relies on.
  if (!lesson?.exam?.items?.length)
    return { title: 'Hoàn thành bài học?', text: `Xác nhận bạn đã học xong “${name}”.`, confirmText: 'Xác nhận' }
  // A lock time of 5 adds that a retry is possible after 5 minutes; 0 or none adds nothing. The
  // added sentence brings its own leading space.
  const wait = lesson.exam.setting?.lockTime
  const again = wait ? ` Nếu chưa đạt, bạn được làm lại sau ${wait} phút.` : ''
  const text = `Bài tập có ${questionCount(lesson.exam)} câu hỏi. Bạn cần đạt để hoàn thành bài học.${again}`
  return { title: 'Bắt đầu làm bài tập?', text, confirmText: 'Bắt đầu' }
}

/**
 * The question is spread last, so its title, text and confirm label win over props of the same
 * name.
 */
export const ConfirmStep = ({ lesson, ...sheet }: Shown & { lesson: SubjectContentItem; onConfirm: () => unknown }) => (
  <ConfirmSheet {...sheet} {...questionOf(lesson)} cancelText="Đóng" />
)

type SwitchNoticeProps = Shown & { place: Place; onSwitch: () => void; onFinish: () => void }

/**
 * After the named props are taken out, `sheet` holds just isOpen and onClose, which go on to
 * Sheet.
 */
export function SwitchNotice({ place, onSwitch, onFinish, ...sheet }: SwitchNoticeProps) {
  // The second button takes its text and disabled state from the lesson's current standing, so it
  // offers the step that is open to the learner now.
  const button = onGetButton(useStanding(place, !sheet.isOpen))
  return (
    <Sheet {...sheet} title="Xác nhận chuyển nội dung">
      <View style={styles.content}>
        <Text
          style={styles.text}
          text="Bạn đang chuyển nội dung mà chưa hoàn thành bài học này. Nếu bạn đã học xong, hãy nhấn nút hoàn thành bài học nhé"
        />
        <Button text="Chuyển nội dung" onPress={onSwitch} />
        <Button text={button?.text} hierarchy="secondary-gray" disabled={button?.disable} onPress={onFinish} />
      </View>
    </Sheet>
  )
}

/**
 * There is nothing to decide here: the button only closes the sheet.
 */
export const LockedNotice = (sheet: Shown) => (
  <Sheet {...sheet} label="Nội dung đã bị khoá">
    <View style={styles.content}>
      <ImageWithBackground
        upperText="Nội dung này"
        underText="Đã bị khoá"
        icon={<Icon name="lock" size={24} color={colors.baseWhite} />}
      />
      <Text
        style={styles.text}
        text="Nội dung này đã bị khoá do bạn chưa hoàn thành nội dung trước đó. Hãy hoàn thành nội dung hiện tại để tiếp tục nhé."
      />
      <Button text="Đã hiểu" onPress={sheet.onClose} />
    </View>
  </Sheet>
)

/**
 * Without a result the line reads 0/0; 8 right answers of 10 read 8/10.
 */
export const ExercisePassed = ({ result, ...sheet }: Shown & { result?: LearningTurnExam }) => (
  <Sheet {...sheet} label="Kết quả bài tập">
    <View style={styles.content}>
      <ImageWithBackground
        upperText="Bạn đạt bài kiểm tra"
        underText={`${result?.totalRightAnswers ?? 0}/${result?.totalQuestion ?? 0} câu trả lời đúng`}
        icon={Svg_v2.icon_lnd_congratulation({ color: colors.baseWhite })}
      />
      <Button text="Đóng" hierarchy="secondary-gray" onPress={sheet.onClose} />
    </View>
  </Sheet>
)

/**
 * What handleConfirm resolves to is awaited and then dropped, so ConfirmSheet receives undefined
 * even for a false. A rejection still passes through to it.
 */
type ModelConfirmRetestProps = { isShow: boolean; handleClose: () => void; handleConfirm: () => Promise<unknown> }

/** It closes whatever the answer. */
export const ModelConfirmRetest = ({ isShow, handleClose, handleConfirm }: ModelConfirmRetestProps) => (
  <ConfirmSheet
    isOpen={isShow}
    onClose={handleClose}
    title="Xác nhận thi lại"
    text={
      <>
        <Text preset="App/Body/14 - Semi Bold" text=" Lưu ý: " />
        Kết quả của bài thi trước đó sẽ bị huỷ
      </>
    }
    confirmText="Xác nhận"
    cancelText="Huỷ"
    onConfirm={async () => void (await handleConfirm())}
  />
)

const styles = StyleSheet.create({
  content: { gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  text: { textAlign: 'center', color: colors.text.secondary, marginBottom: 4 },
})
