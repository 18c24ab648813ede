import { useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { showAlert } from '@/core/messages/alert'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { MediaTile } from '@/kit/media/MediaTile'
import type { MediaItem } from '@/kit/media/mediaItem'
import { PhotoPicker } from '@/kit/media/PhotoPicker'
import { useBeforeLeaving } from '@/kit/page/useBeforeLeaving'
import { colors, commonStyle } from '@/kit/tokens'
import type { CommentAuthor } from '@/services/comment'
import { type Focusable, MentionInput } from './core/MentionInput'
import { type Draft, draftToHtml, emptyDraft, mentionKey, tagsIn } from './core/mentions'
import { useUnsent } from './core/useUnsent'
import type { Written } from './writeComment'

export type Unsent = { draft: Draft; image?: MediaItem }

type BoxCommentProps = {
  /** Its token, for replies with their comment's id: what fails after the page has closed comes back there. */
  thread: string
  /** What `useAction` gives fits. The input empties itself only when it worked. */
  pushComment: ((written: Written) => Promise<boolean>) & { isBusy: boolean }
  isFocus?: boolean
  resetIsFocus?: () => void
  /** Is mentioned as the field takes the focus. */
  answered?: CommentAuthor
  placeholder?: string
  /** What it begins with, and each change of that: its owner asks before the text is left behind. */
  unsent?: Unsent
  onChange: (unsent: Unsent) => void
  /** Nothing was typed meanwhile. */
  onSent?: () => void
}

/** A mention alone may be the one that "Trả lời" has put there. */
export const isBegun = ({ draft, image }: Unsent) =>
  !!(draft.tags.reduce((text, { key }) => text.replace(key, ''), draft.value).trim() || image)

/** For the owner of an unsent comment: while one is on its way, people may go, and find it again if it fails. */
export const useAskAboutComment = (when: boolean) =>
  useBeforeLeaving(when, goOn =>
    showAlert(
      'Bình luận đang viết sẽ không được lưu.',
      [{ text: 'Hủy' }, { text: 'Thoát', onPress: goOn }],
      'Xác nhận thoát',
    ),
  )

function withMention(draft: Draft, { id, name }: CommentAuthor): Draft {
  if (tagsIn(draft).some(({ zeniId }) => zeniId === id)) return draft
  const tag = { fullName: name, zeniId: id, key: mentionKey(name, id) }
  return { value: `${tag.key} ${draft.value}`, tags: [tag, ...draft.tags] }
}

/** Where a comment is written, with mentions and one picture. It fills the `footer` of a `Screen`. */
export function BoxComment({ pushComment, isFocus, resetIsFocus, answered, placeholder, ...kept }: BoxCommentProps) {
  const [{ draft, image }, show] = useState<Unsent>(kept.unsent ?? { draft: emptyDraft })
  const latest = useRef<Unsent>({ draft, image })
  const change = (part: Partial<Unsent>) => {
    latest.current = { ...latest.current, ...part }
    show(latest.current)
    kept.onChange(latest.current)
  }
  const [isPicking, setIsPicking] = useState(false)
  const field = useRef<Focusable>(null)
  useEffect(() => {
    if (!isFocus) return
    if (answered) change({ draft: withMention(draft, answered) })
    field.current?.focus()
    resetIsFocus?.()
  }, [isFocus])

  const canSend = !!(draft.value.trim() || image)
  const late = useUnsent(kept.thread, !isBegun({ draft, image }), failed =>
    change({ draft: failed.draft, image: failed.file }),
  )
  const navigation = useNavigation()
  const route = useRoute()
  async function send() {
    const listImage = image ? [image] : []
    const isSent = await pushComment({ text: draftToHtml(draft, 'p'), listTag: tagsIn(draft), listImage })
    const now = latest.current
    if (!isSent) {
      const hasLeft = !navigation.getState()?.routes.some(({ key }) => key === route.key)
      if (hasLeft) late.keep({ draft: now.draft, file: now.image })
      return
    }
    // What was typed or picked meanwhile begins the next comment.
    const value = now.draft.value.startsWith(draft.value) ? now.draft.value.slice(draft.value.length) : now.draft.value
    change({ draft: { ...now.draft, value }, image: now.image === image ? undefined : now.image })
    if (!isBegun(latest.current)) kept.onSent?.()
  }

  return (
    <View style={styles.box}>
      <MentionInput
        ref={field}
        generation="older"
        placeholder={placeholder}
        draft={draft}
        onChange={next => change({ draft: next })}
        left={
          <Pressable aria-label="Chọn ảnh" onPress={() => setIsPicking(true)} style={styles.button}>
            <Icon name="image" size={24} color={colors.text.tertiary} />
          </Pressable>
        }
        right={
          <Pressable aria-label="Gửi" disabled={!canSend || pushComment.isBusy} onPress={send} style={styles.button}>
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
