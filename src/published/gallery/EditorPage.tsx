/*
 * Shows the editor above a four-line preview of the markup it produces. Editor reports through
 * onChangeText, the page stores the string, and Text prints it as plain characters, so tags stay
 * readable instead of being rendered.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { Editor } from '@/kit/editor/Editor'
import { Input } from '@/kit/fields/Input'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { goBack } from '@/navigation/navigate'
import { HeaderContent } from '../widgets/headers/HeaderContent'

export default function EditorPage() {
  // Data flows one way: this value is never handed back to Editor, so setting it from elsewhere
  // would change the preview but not the edited text. It starts empty and so does the preview.
  const [html, setHtml] = useState('')
  return (
    <View style={{ flex: 1, backgroundColor: settingApp.white }}>
      <HeaderContent navigation={{ goBack }} title="Soạn văn bản" />
      <Editor
        placeholder="Nhập nội dung chủ đề..."
        onChangeText={setHtml}
        content={<Input placeholder="Tiêu đề" style={{ padding: 16, fontSize: 16 }} />}
      />
      <Text
        numberOfLines={4}
        preset="App/Caption/12 - Regular"
        style={{ padding: 16, paddingBottom: 72 }}
        text={html}
      />
    </View>
  )
}
