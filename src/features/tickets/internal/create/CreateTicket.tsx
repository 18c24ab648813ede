import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { Editor } from '@/kit/editor/Editor'
import { PickField } from '@/kit/fields/PickField'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { Loading } from '@/kit/states/Loading'
import { LoadView } from '@/kit/states/LoadView'
import { Text } from '@/kit/text/Text'
import { colors, dimensions } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { AttachField } from '@/record/page/AnswerFields'
import { hasContent, loadStart, type Start } from './draft'
import { useDraft } from './useDraft'

const frame = { isWhite: true, title: 'Gửi góp ý', backIcon: 'x_close' } as const

/** Where an employee writes a request. It opens with what they left unsent. */
export default function CreateTicket() {
  const [turn, setTurn] = useState(0)
  return <Request key={turn} startAnew={() => setTurn(turn + 1)} />
}

function Request({ startAnew }: { startAnew: () => void }) {
  const start = useLoad(loadStart, [])
  if (start.value) return <RequestForm start={start.value} startAnew={startAnew} />
  return (
    <Screen {...frame}>
      <LoadView load={start}>{() => null}</LoadView>
    </Screen>
  )
}

function RequestForm({ start, startAnew }: { start: Start; startAnew: () => void }) {
  const { draft, change, editorKey, isBusy, isSending, send, confirmClearTicket } = useDraft(start, startAnew)
  const { id, category, html, files } = draft
  const [isUploading, setIsUploading] = useState(false)
  const chooseCategory = () =>
    open('TypeRequestInternal', {
      listTFCate: start.categories,
      itemCheck: category,
      value: chosen => change({ category: chosen }),
    })
  const fields = (
    <View style={styles.fields}>
      <PickField
        isRequired
        position="middle"
        label="Chủ đề"
        placeholder="Vui lòng chọn"
        text={category?.name}
        onPress={chooseCategory}
      />
      <AttachField
        withFiles
        label="Ảnh - File đính kèm"
        addText="Thêm ảnh hoặc file đính kèm"
        titles={{ library: 'Đính kèm ảnh, video', files: 'Đính kèm file' }}
        value={files}
        onChange={picked => change({ files: picked })}
      />
      <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} style={styles.label}>
        Nội dung
        <Text preset="App/Caption/12 - Regular" color={colors.red} text=" *" />
      </Text>
    </View>
  )
  return (
    <View style={styles.page}>
      <Screen
        {...frame}
        right={!!id && <BarButton icon="trash" aria-label="Xoá bản nháp" onPress={confirmClearTicket} />}
        footer={
          <Button
            text="Gửi"
            disabled={!category || !hasContent(html) || isBusy || isUploading}
            isLoading={isSending}
            onPress={() => send()}
          />
        }
      >
        <Editor
          key={editorKey}
          isInScreen
          initialHTML={html}
          initialHeight={dimensions.windowHeight / 2}
          placeholder="Nhập nội dung góp ý của bạn"
          onChangeText={typed => change({ html: typed })}
          onUploading={setIsUploading}
          content={fields}
        />
      </Screen>
      {isBusy && <Loading style={styles.cover} />}
    </View>
  )
}

const line = { borderTopWidth: 1, borderTopColor: colors.background.secondary }
const styles = StyleSheet.create({
  page: { flex: 1 },
  fields: line,
  label: { ...line, marginLeft: 16, paddingTop: 12 },
  cover: { backgroundColor: 'rgba(255, 255, 255, 0.6)' },
})
