/*
 * Draws the writing bar of a thread: a mention field with tools for a photo or a document on its
 * left and the send button on its right, and notices inside it about an edit, a reply, a failed
 * send or an attached file. The draft, the file and the state of sending come from `useWriting`,
 * which gets the same props; the component itself keeps just whether the photo picker is open.
 * Both ways of picking end in `writing.attach`, and sending starts from `writing.setupPushCmt`.
 * Going away with text or a file in the box is met with a question.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { ActivityIndicator, Keyboard, Platform, StyleSheet, View } from 'react-native'
import { pickDocuments } from '@/core/device/media/documents'
import { useKeyboard } from '@/core/device/screen/useKeyboard'
import { useLastPress } from '@/kit/buttons/lastPress'
import { Pressable, type PressableProps } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { MediaTile } from '@/kit/media/MediaTile'
import { PhotoPicker } from '@/kit/media/PhotoPicker'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Footer } from '@/kit/page/Footer'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import { type Focusable, MentionInput } from '@/record/comments/core/MentionInput'
import { isStored } from '@/services/files/upload'
import { sayOverInput } from '../commentHelpers'
import type { CommentState } from '../useComment'
import { useWriting } from './useWriting'

/** The input under a thread. It stands last among the children of `Screen`, which keeps it above the keyboard. */
export function BoxComment(props: CommentState['boxCommentProps']) {
  const { itemReply, focusOn, onResetReply, itemEdit, onUpdateComment } = props
  const { draft, file, hasFailed, unsentCount, isUploading, ...writing } = useWriting(props)
  // The picker is mounted while this is true. Choosing a photo does not clear it here; `onClose`
  // does.
  const [isPicking, setIsPicking] = useState(false)
  const { keyboardShown } = useKeyboard()
  const insets = useInsets()
  const field = useRef<Focusable>(null)
  // The last argument is the reverse of `canSend`, the same condition that disables the button
  // below, so the two have to change together.
  const send = useLastPress(writing.setupPushCmt, true, !writing.canSend)
  // With neither a request for focus nor an edit, the effect leaves the field alone, and a thread
  // opened for reading does not bring up the keyboard. Passing from one edited comment to another
  // changes `itemEdit` and focuses again.
  useEffect(() => {
    if (!focusOn && !itemEdit) return
    // Enough when nothing covers the field. The ref may still be empty, hence the optional call.
    field.current?.focus()
    // Once more when the sheet or the page before has gone, which takes the focus with it.
    const timer = setTimeout(() => {
      // The toolkit takes the field for focused, but Android brings no keyboard while a sheet has a window of its own.
      if (Platform.OS === 'android' && !Keyboard.isVisible()) Keyboard.dismiss()
      // On Android the dismissal above has blurred the field first, so this counts as a new focus
      // and can bring the keyboard.
      field.current?.focus()
    }, 500)
    // A change or an unmount within the half second drops the second focus, which would otherwise
    // arrive for a state that is already over.
    return () => clearTimeout(timer)
  }, [focusOn, itemEdit])

  // Takes the first entry of the picked list. An empty list leaves the present attachment as it
  // was, and a failing picker ends in a message over the input instead of an unhandled rejection.
  async function onOpenUploadFile() {
    try {
      const [picked] = await pickDocuments({ type: 'application/*', multiple: false })
      if (picked) writing.attach(picked)
    } catch {
      sayOverInput('error', 'Có lỗi xảy ra. Vui lòng thử lại.')
    }
  }

  // An edit wins over a reply: with both set, the edit's banner shows and the button is labelled
  // for saving. In the same way `hasFailed` hides the count of unsent comments. The bottom inset
  // goes while the keyboard is up, since the keyboard then covers that edge of the screen. A draft
  // of spaces trims to nothing, so without a file it can be left without the question.
  return (
    <Footer style={[styles.box, { paddingBottom: keyboardShown ? 0 : insets.bottom }]}>
      <MentionInput
        ref={field}
        draft={draft}
        textKey={writing.textKey}
        onChange={writing.setDraft}
        left={
          <>
            <Tool label="Đính kèm ảnh" icon="image" onPress={() => setIsPicking(true)} />
            <Tool label="Đính kèm file" icon="paperclip" onPress={onOpenUploadFile} />
          </>
        }
        right={
          <Tool
            label={itemEdit ? 'Lưu bình luận' : 'Gửi bình luận'}
            icon="send_fill"
            color={writing.canSend ? colors.blue : colors.gray40}
            disabled={!writing.canSend}
            onPress={send}
          />
        }
      >
        {itemEdit ? (
          <Banner onCancel={() => onUpdateComment()}>
            {writing.isSaving ? 'Đang lưu…' : 'Đang chỉnh sửa bình luận'}
          </Banner>
        ) : (
          itemReply && (
            <Banner onCancel={onResetReply}>
              {'Đang trả lời '}
              <Text preset="App/Caption/12 - Semi Bold" color={colors.text.accent} text={itemReply.created_By.name} />
            </Banner>
          )
        )}
        {(hasFailed || unsentCount > 0) && (
          <Text
            preset="App/Caption/12 - Regular"
            style={styles.failed}
            text={
              hasFailed
                ? 'Bình luận chưa gửi được. Bấm gửi để thử lại.'
                : `${unsentCount} bình luận chưa gửi được sẽ trở lại đây sau bình luận này.`
            }
          />
        )}
        {file && (
          <View style={styles.file}>
            <MediaTile item={file} size={72} onRemove={() => writing.attach(undefined)} />
            {isUploading && <ActivityIndicator size={16} color={colors.blue} />}
            {!isStored(file) && (
              <Text
                preset="App/Caption/12 - Regular"
                color={isUploading ? colors.text.tertiary : colors.text.negative}
                style={styles.words}
                text={isUploading ? 'Đang tải lên…' : 'Chưa tải lên được. Bấm gửi để thử lại.'}
              />
            )}
          </View>
        )}
      </MentionInput>
      {isPicking && (
        <PhotoPicker onClose={() => setIsPicking(false)} onChoose={([photo]) => photo && writing.attach(photo)} />
      )}
      <AskBeforeLeaving
        when={!!draft.value.trim() || !!file}
        text="Bình luận đang viết sẽ không được lưu."
        holdsStill={!!itemEdit}
      />
    </Footer>
  )
}

type ToolProps = Pick<PressableProps, 'disabled' | 'onPress'> & { label: string; icon: IconName; color?: string }

/**
 * The button shows nothing but an icon, so `label` is what a screen reader has to announce.
 * `press` carries `disabled` and `onPress` through unchanged.
 */
const Tool = ({ label, icon, color = colors.text.tertiary, ...press }: ToolProps) => (
  <Pressable aria-label={label} {...press} style={styles.tool}>
    <Icon name={icon} size={22} color={color} />
  </Pressable>
)

/**
 * The children sit inside one `Text`, so a name in bold runs on in the same line and a long one is
 * cut. `words` takes the free width, which keeps the cancel word at the right edge.
 */
const Banner = ({ onCancel, children }: { onCancel: () => void; children: ReactNode }) => (
  <View style={styles.banner}>
    <Text preset="App/Caption/12 - Regular" color={colors.text.secondary} numberOfLines={1} style={styles.words}>
      {children}
    </Text>
    <Pressable onPress={onCancel}>
      <Text preset="App/Caption/12 - Semi Bold" text="HỦY" />
    </Pressable>
  </View>
)

/**
 * Shared by the banner, the file row and the failure text, so that their left edges agree.
 */
const line = { paddingHorizontal: 16, paddingTop: 10 }
const styles = StyleSheet.create({
  box: {
    flexShrink: 1,
    borderTopWidth: 1,
    borderColor: colors.separator.opaque,
    backgroundColor: colors.background.primary,
  },
  banner: { ...commonStyle.rowCenter, ...line, gap: 12 },
  file: { ...commonStyle.rowCenter, ...line, gap: 12 },
  failed: { ...line, color: colors.text.negative },
  words: { flex: 1 },
  tool: { ...commonStyle.center, width: 40, height: 44 },
})
