import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { plainNameForUpload } from '@/core/files/files'
import { dataOf, stopAtFailure } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { Pressable } from '@/kit/buttons/Pressable'
import { Editor } from '@/kit/editor/Editor'
import { Input } from '@/kit/fields/Input'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { ChooseImage } from '@/kit/media/ChooseImage'
import { addressOf, type MediaItem } from '@/kit/media/mediaItem'
import { Picture } from '@/kit/media/Picture'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { Loading } from '@/kit/states/Loading'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { upload } from '@/services/files/upload'
import { VelmoraIc } from '@/services/ic'
import type { ForumThread, ThreadChange } from '@/services/ic/thread'
import { boundActions, useAppState } from '@/store'
import { alertFailure } from '../../groups/alertFailure'
import { forumBody } from '../../shared/forumBody'
import { useAskToLeave } from '../../shared/useAskToLeave'
import { BallotList } from './BallotList'
import { type Ballot, ballotFields } from './ballots'

const created = 'Tạo chủ đề thành công'
const notCreated = 'Tạo chủ đề thât bại. \nLý do: Lỗi hệ thống. \nĐề xuất: Thử lại lần nữa.'
const notEdited = 'Chỉnh sửa chủ đề thât bại. \nLý do: Lỗi hệ thống. \nĐề xuất: Thử lại lần nữa.'

type Words = Required<Pick<ThreadChange, 'name' | 'content' | 'attachments'>>
const wordsOf = ({ name, content, attachments }: Partial<ForumThread>): Words => ({
  name: name ?? '',
  content: content ?? '',
  attachments: attachments ?? [],
})

/** Writes a thread in the group `data` or, with `isUpdate`, edits the thread `data`. */
export default function CreateThread({ route: { params } }: ScreenProps<'CreateThread'>) {
  const { data, isUpdate, onSaved } = params
  const [before, setBefore] = useState(() => wordsOf(isUpdate ? data : {}))
  const [written, setWritten] = useState<Partial<Words>>({})
  const { name, content } = { ...before, ...written }
  const write = (part: Partial<Words>) => setWritten(old => ({ ...old, ...part }))
  const [editorKey, setEditorKey] = useState(0)
  const colleague = useAppState(state => state.app.colleague)
  const insets = useInsets()
  const [picked, setPicked] = useState<MediaItem>()
  const [ballots, setBallots] = useState<Ballot[]>([])
  const [isPicking, setIsPicking] = useState(false)
  const [isUploading, setIsUploading] = useState(false)
  const cover = picked ? addressOf(picked) : isUpdate ? data.banner : undefined

  // A second try doesn't send the same picture again.
  const sent = useRef<{ picture: MediaItem; url?: string }>(undefined)
  async function getUrl() {
    if (picked && sent.current?.picture !== picked) {
      const [stored] = await upload([picked], { nameFile: plainNameForUpload, onFailure: stopAtFailure })
      sent.current = { picture: picked, url: stored?.url }
    }
    return sent.current?.url
  }
  const id = data.id ?? data.thread?.id ?? ''
  const read = async () => ({ data: wordsOf(dataOf(await VelmoraIc.threadDetail(id, await forumBody()))) })
  async function send() {
    const fields = { attachments: [], content, name, banner: await getUrl() }
    if (isUpdate) {
      const now = await stillAs(before, read(), words => Object.keys(written).map(part => words[part as keyof Words]))
      const groupId = data.groupId ?? data.group?.id ?? ''
      return VelmoraIc.EditThread({ ...fields, ...now, ...written, groupId, poll: data.poll }, id)
    }
    const positionInfos = colleague ? [{ ...colleague }] : []
    return VelmoraIc.CreateThread({ ...fields, groupId: data.id ?? '', positionInfos, ...ballotFields(ballots) })
  }
  const checkThread = useAction(send, {
    onFailed: caught => alertFailure(isUpdate ? notEdited : notCreated, caught),
    onSaved: () => {
      if (isUpdate) return onSaved?.()
      boundActions.discuss.loadTopicList(created)
      ToastShow('success', created)
    },
    // What was typed stays, over what holds by now.
    async onRefused() {
      const now = isUpdate && (await read().catch(() => undefined))
      if (!now) return
      setBefore(now.data)
      if (written.content === undefined) setEditorKey(editorKey + 1)
    },
    onLost: () => (isUpdate ? onSaved?.() : boundActions.discuss.loadTopicList(created)),
    onDone: finish,
  })

  const isChanged = name !== before.name || content !== before.content || !!picked || !!ballots.length
  const askToLeave = useAskToLeave(isChanged)
  const canSave = !!(name.trim() && content.trim() && cover) && !isUploading
  const top = (
    <>
      <Pressable aria-label="Chọn hình ảnh đại diện" onPress={() => setIsPicking(true)} style={styles.cover}>
        {cover ? (
          <Picture from={[cover]} fit="contain" style={StyleSheet.absoluteFill} />
        ) : (
          <>
            {SvgCP.addImage()}
            <Text preset="App/Body/16 - Regular" color={colors.text.tertiary} text="Chọn hình ảnh đại diện" />
            <Text
              preset="App/Caption/12 - Regular"
              color={colors.text.tertiary}
              text="Chủ đề cần có ảnh mới lưu được"
            />
          </>
        )}
      </Pressable>
      <View style={styles.titleLine}>
        <Input
          aria-label="Tiêu đề"
          placeholder="Tiêu đề"
          wraps
          value={name}
          onChangeText={text => write({ name: text })}
          style={styles.title}
        />
      </View>
      {!isUpdate && <BallotList ballots={ballots} onChange={setBallots} />}
    </>
  )
  return (
    <>
      <Screen
        isWhite
        title={isUpdate ? 'Chỉnh sửa chủ đề' : 'Tạo chủ đề'}
        backIcon="x_close"
        onBack={askToLeave}
        right={<BarText isLast text="Lưu" disabled={!canSave} onPress={() => checkThread()} />}
      >
        <Editor
          key={editorKey}
          isInScreen
          content={top}
          initialHTML={content}
          placeholder="Nhập nội dung chủ đề..."
          initialHeight={dimensions.windowHeight - dimensions.width / 2 - insets.top}
          onChangeText={html => write({ content: html })}
          onUploading={setIsUploading}
        />
        <ChooseImage
          isVisible={isPicking}
          close={() => setIsPicking(false)}
          selectFile={([picture]) => picture && setPicked(picture)}
        />
      </Screen>
      {checkThread.isBusy && <Loading style={styles.busy} />}
    </>
  )
}

const styles = StyleSheet.create({
  cover: { ...commonStyle.center, gap: 8, width: '100%', aspectRatio: 2, backgroundColor: colors.background.secondary },
  titleLine: { marginHorizontal: 16, borderBottomWidth: 1, borderColor: colors.separator.opaque },
  title: { paddingVertical: 12, fontSize: 16, fontWeight: '500' },
  busy: { backgroundColor: '#FFFFFF99' },
})
