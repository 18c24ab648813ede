import { type ReactNode, type RefObject, useRef, useState } from 'react'
import { type ScrollViewInstance, StyleSheet, View } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { TextInputGrowing } from '@/kit/fields/TextInputGrowing'
import { FileUpload } from '@/kit/media/FileUpload'
import { type MediaItem, titleOf } from '@/kit/media/mediaItem'
import { Card } from '@/kit/page/Cards'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { colors, commonStyle } from '@/kit/tokens'
import { FoldingBlock } from '@/record/page/Block'
import { placeOf, placesOf } from '@/services/files/attachment'
import { isNew, isStored, uploadOrFail } from '@/services/files/upload'
import type { TaskFormState } from '../common/taskFormState'
import type { Change } from './formRules'
import { type PeopleChoices, PeopleRows } from './PeopleRows'
import { PlanRows } from './PlanRows'

export type FieldsProps = { form: TaskFormState; onChange: (change: Change) => unknown }

/** Files go up as soon as they are picked. When that fails, the task keeps those it had. */
export const useUpload = (onChange: FieldsProps['onChange'], place: 'first' | 'last') =>
  useAction(
    async (files: MediaItem[]) => {
      const [added, kept] = [await uploadOrFail(files.filter(isNew)), files.filter(isStored)]
      return { attachments: place === 'first' ? [...added, ...kept] : [...kept, ...added] }
    },
    { onSaved: change => onChange(change) },
  )

type CreateTaskContentProps = FieldsProps &
  PeopleChoices & {
    upload: ReturnType<typeof useUpload>
    scrollRef: RefObject<ScrollViewInstance | null>
    /** Of a task that exists. Its texts are sent when their fields are left, not letter by letter. */
    saved?: {
      statusUpdatedAt?: string | null
      onType: (change: Change) => void
      onLeaveText: () => void
      /** Under the description. */
      notice: ReactNode
    }
  }

/** The fields of a task, new or existing. What a change leads to is its host's matter. */
export function CreateTaskContent({ upload, scrollRef, saved, ...fields }: CreateTaskContentProps) {
  const { form, onChange } = fields
  const type = saved?.onType ?? onChange
  const descriptionTop = useRef(0)
  /** Everybody loses a saved task's file, and it can't be had back. */
  const [removal, setRemoval] = useState<{ names: string; send: () => unknown }>()
  const setFiles = (files: MediaItem[]) => {
    const kept = placesOf(files.filter(isStored))
    const gone = form.attachments.filter(one => !kept.includes(placeOf(one)))
    const send = () => upload(files)
    if (saved && gone.length) setRemoval({ names: gone.map(titleOf).join(', '), send })
    else send()
  }
  return (
    <>
      <Card>
        <TextInputGrowing
          wraps
          aria-label="Tên Công Việc"
          maxLength={255}
          placeholder="Tên Công Việc"
          autoFocus={!saved}
          value={form.name}
          onChangeText={name => type({ name })}
          onBlur={saved?.onLeaveText}
          style={styles.name}
        />
        <PeopleRows {...fields} />
        <PlanRows {...fields} statusUpdatedAt={saved?.statusUpdatedAt} />
      </Card>
      <View
        onLayout={({ nativeEvent }) => {
          descriptionTop.current = nativeEvent.layout.y
        }}
      >
        <FoldingBlock title="Mô tả công việc" startsFolded foldTime={300}>
          <TextInputGrowing
            aria-label="Thêm mô tả công việc"
            placeholder="Thêm mô tả công việc"
            minHeight={42}
            value={form.content}
            onChangeText={content => type({ content })}
            onFocus={() => scrollRef.current?.scrollTo({ y: descriptionTop.current, animated: true })}
            onBlur={saved?.onLeaveText}
          />
          {saved?.notice}
        </FoldingBlock>
      </View>
      <Card>
        <View style={styles.files}>
          <FileUpload
            listFile={form.attachments}
            uploading={upload.isBusy}
            handleSetListFile={setFiles}
            titleStyles={styles.filesTitle}
            isDelete
          />
        </View>
      </Card>
      <ConfirmSheet
        isOpen={!!removal}
        onClose={() => setRemoval(undefined)}
        title="Xoá file"
        text={`Mọi người sẽ không còn thấy ${removal?.names} trong công việc này.`}
        confirmText="Xác nhận"
        cancelText="Huỷ"
        isDestructive
        onConfirm={() => removal?.send()}
      />
    </>
  )
}

const styles = StyleSheet.create({
  name: { ...commonStyle.body_16_Regular, fontSize: 18, lineHeight: 26, fontWeight: '600', marginVertical: 10 },
  filesTitle: { fontSize: 16, fontWeight: '600', color: colors.text.primary, marginBottom: 8 },
  files: { marginHorizontal: -16, marginVertical: -8 },
})
