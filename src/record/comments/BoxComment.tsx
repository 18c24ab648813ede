import { useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { ActivityIndicator, Keyboard, Platform, StyleSheet, View } from 'react-native'
import { showAlert } from '@/core/messages/alert'
import { useLastPress } from '@/kit/buttons/lastPress'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { MediaTile } from '@/kit/media/MediaTile'
import { PhotoPicker } from '@/kit/media/PhotoPicker'
import { useBeforeLeaving } from '@/kit/page/useBeforeLeaving'
import { colors, commonStyle } from '@/kit/tokens'
import type { CommentAuthor } from '@/services/comment'
import { type Focusable, MentionInput } from './core/MentionInput'
import { type Draft, draftToHtml, mentionKey, tagsIn, withoutSent } from './core/mentions'
import { useUnsent } from './core/useUnsent'
import { type Drafts, isBegun, type Unsent } from './useDrafts'
import type { Written } from './writeComment'

type BoxCommentProps = {
  /** Its token, for replies with their comment's id: what fails after the page has closed comes back there. */
  thread: string
  /** What `useAction` gives fits. The input empties itself only when it worked. */
  pushComment: ((written: Written) => Promise<boolean>) & { isBusy: boolean }
  /** Their owner asks before they are left behind. */
  drafts: Drafts
  isFocus?: boolean
  resetIsFocus?: () => void
  /** Is mentioned as the field takes the focus. */
  answered?: CommentAuthor
  placeholder?: string
  /** Nothing was typed meanwhile. */
  onSent?: () => void
}

/** For the owner of an unsent comment: while one is on its way, people may go, and find it again if it fails. */
export const useAskAboutComment = (when: boolean) =>
  useBeforeLeaving(
    when,
    goOn =>
      showAlert(
        'Bình luận đang viết sẽ không được lưu.',
        [{ text: 'Hủy' }, { text: 'Thoát', onPress: goOn }],
        'Xác nhận thoát',
      ),
    { holdsStill: false },
  )

function withMention(draft: Draft, { id, name }: CommentAuthor): Draft {
  if (tagsIn(draft).some(({ zeniId }) => zeniId === id)) return draft
  const tag = { fullName: name, zeniId: id, key: mentionKey(name, id) }
  return { value: `${tag.key} ${draft.value}`, tags: [tag, ...draft.tags] }
}

/** Whoever was to be answered before, and stands in front, makes room for the next one. */
const withoutMention = (draft: Draft, { id, name }: CommentAuthor): Draft => {
  const key = mentionKey(name, id)
  return draft.value.startsWith(key) ? { ...draft, value: draft.value.slice(key.length).trimStart() } : draft
}

/** Where a comment is written, with mentions and one picture. It fills the `footer` of a `Screen`. */
export function BoxComment(props: BoxCommentProps) {
  const { thread, pushComment, drafts, isFocus, resetIsFocus, answered, placeholder, onSent } = props
  const { draft, image, sent = 0 } = useSyncExternalStore(drafts.onChange, () => drafts.of(thread))
  const change = (part: Partial<Unsent>) => drafts.change(thread, part)
  const [isPicking, setIsPicking] = useState(false)
  const field = useRef<Focusable>(null)
  const lastAnswered = useRef<CommentAuthor>(undefined)
  useEffect(() => {
    if (!isFocus) return
    const rest = lastAnswered.current ? withoutMention(draft, lastAnswered.current) : draft
    change({ draft: answered ? withMention(rest, answered) : rest })
    lastAnswered.current = answered
    const focus = () => field.current?.focus()
    // On a page that is just opening, Android brings no keyboard for a field that isn't in its window yet.
    if (Platform.OS === 'android') setTimeout(focus, 100)
    else focus()
    resetIsFocus?.()
  }, [isFocus])

  const canSend = !!(draft.value.trim() || image)
  const late = useUnsent(thread, !isBegun({ draft, image }), failed =>
    change({ draft: failed.draft, image: failed.file }),
  )
  const navigation = useNavigation()
  const route = useRoute()
  async function send() {
    // Now and not when it has arrived, as people may be writing the next one by then.
    Keyboard.dismiss()
    change({ sent: sent + 1 })
    const listImage = image ? [image] : []
    const text = draftToHtml(draft, 'p')
    const isSent = await pushComment({ text, listTag: tagsIn(draft), listImage, origin: image ?? draft })
    const now = drafts.of(thread)
    if (!isSent) {
      // A page that is sliding away still shows them.
      const isLeaving = !navigation.getState()?.routes.some(({ key }) => key === route.key)
      if (isLeaving || !drafts.isShown) late.keep({ draft: now.draft, file: now.image })
      return
    }
    change({ draft: withoutSent(now.draft, draft), image: now.image === image ? undefined : now.image })
    if (!isBegun(drafts.of(thread))) onSent?.()
  }
  const isOff = !canSend || pushComment.isBusy
  const pressSend = useLastPress(send, true, isOff)

  return (
    <View style={styles.box}>
      <MentionInput
        ref={field}
        generation="older"
        placeholder={placeholder}
        draft={draft}
        textKey={sent}
        onChange={next => change({ draft: next })}
        left={
          <Pressable aria-label="Chọn ảnh" onPress={() => setIsPicking(true)} style={styles.button}>
            <Icon name="image" size={24} color={colors.text.tertiary} />
          </Pressable>
        }
        right={
          <Pressable aria-label="Gửi" disabled={isOff} onPress={pressSend} style={styles.button}>
            {pushComment.isBusy ? (
              <ActivityIndicator color={colors.blue} accessibilityLabel="Đang gửi" />
            ) : (
              <Icon name="send_fill" size={24} color={canSend ? colors.blue : colors.gray40} />
            )}
          </Pressable>
        }
      >
        {image && (
          <View style={styles.image}>
            <MediaTile item={image} size={72} onRemove={() => change({ image: undefined })} />
          </View>
        )}
      </MentionInput>
      {isPicking && (
        <PhotoPicker
          kinds={['photo', 'video']}
          onChoose={([chosen]) => chosen && change({ image: chosen })}
          onClose={() => setIsPicking(false)}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  // The footer's own margins are made for buttons.
  box: { flex: 1, marginHorizontal: -16, marginTop: -12, marginBottom: -8 },
  button: { ...commonStyle.center, width: 44, height: 44 },
  image: { flexDirection: 'row', paddingTop: 12, paddingHorizontal: 16 },
})
