import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { MediaTile } from '@/kit/media/MediaTile'
import type { MediaItem } from '@/kit/media/mediaItem'
import { PhotoPicker } from '@/kit/media/PhotoPicker'
import { AskBeforeClosing } from '@/kit/sheets/AskBeforeClosing'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import type { Comment } from './core/authors'
import { MentionInput } from './core/MentionInput'
import { draftToHtml, htmlToDraft } from './core/mentions'
import { type Edited, getSource } from './UC'

type FormProps = {
  comment: Comment
  onSave: ((edited: Edited) => unknown) & { isBusy: boolean }
  onClose: () => void
}

/** The text and the picture of a comment. The picture stays unless it is removed or replaced. */
export const EditComment = ({ isOpen, ...form }: FormProps & { isOpen: boolean }) => (
  <Sheet isOpen={isOpen} onClose={form.onClose} title="Chỉnh sửa bình luận" pull="top">
    <Form {...form} />
  </Sheet>
)

function Form({ comment, onSave, onClose }: FormProps) {
  const [before] = useState(() => htmlToDraft(comment.content))
  const [draft, setDraft] = useState(before)
  const [imageBefore] = useState<MediaItem | undefined>(() => [getSource(comment)].find(file => file?.url))
  const [image, setImage] = useState(imageBefore)
  const [isPicking, setIsPicking] = useState(false)
  // A text that nobody touched keeps the formatting it was given on the web.
  const htlm = draft.value === before.value ? comment.content : draftToHtml(draft, 'p')
  return (
    <>
      <AskBeforeClosing when={draft.value !== before.value || image !== imageBefore} />
      <ScrollView keyboardShouldPersistTaps="handled">
        <View style={styles.field}>
          <MentionInput generation="older" placeholder="Nội dung bình luận" draft={draft} onChange={setDraft} />
        </View>
        <View style={styles.pictures}>
          {image && <MediaTile item={image} size={100} onRemove={() => setImage(undefined)} />}
          <Pressable onPress={() => setIsPicking(true)} style={styles.pick}>
            <Text color={colors.blue} text="+ Chọn Ảnh" />
          </Pressable>
        </View>
      </ScrollView>
      <SheetFooter>
        <Button text="Hủy" hierarchy="secondary-gray" disabled={onSave.isBusy} onPress={onClose} />
        <Button
          text="Lưu"
          disabled={!htlm && !image}
          isLoading={onSave.isBusy}
          onPress={() => onSave({ htlm, listImage: image ? [image] : [] })}
        />
      </SheetFooter>
      {isPicking && (
        <PhotoPicker onChoose={([chosen]) => chosen && setImage(chosen)} onClose={() => setIsPicking(false)} />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  field: { paddingHorizontal: 8 },
  pictures: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  pick: {
    ...commonStyle.center,
    width: 125,
    height: 100,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.blue40,
    borderRadius: borderRadius.element,
  },
})
