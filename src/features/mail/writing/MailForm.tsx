/*
 * Lays out the writing page that new mails and answers share. The mail itself belongs to the
 * parent: every field reports a partial change through `onChange`, and only searches, typing and
 * upload state live here. The editor takes `content` as its starting text, so a text set from
 * outside shows up only with a new `body.key`. While a recipient is searched for, the other fields
 * give way to that line. Sending is held back as long as something typed or uploading would be
 * lost.
 */
import { type ReactNode, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { showAlert } from '@/core/messages/alert'
import { Editor } from '@/kit/editor/Editor'
import { Input } from '@/kit/fields/Input'
import { AddMedia } from '@/kit/media/AddMedia'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { hideKeyboard } from '@/kit/page/hideKeyboard'
import { Screen } from '@/kit/page/Screen'
import { BackButton, BarButton, TopBar } from '@/kit/page/TopBar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { goBack } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import { tell } from './refusal'
import { SenToUser } from './SenToUser'
import type { WrittenMail } from './writtenMail'

type MailFormProps = {
  title: ReactNode
  mail: WrittenMail
  /**
   * Takes only the fields that change; the parent merges them into the mail.
   */
  onChange: (change: Partial<WrittenMail>) => void
  /** An answer goes out under the subject of its thread. */
  isSubjectFixed?: boolean
  /** With another key the editor begins anew from the mail's `content`. */
  body?: { key: number; autoFocus: 'start' | 'end' }
  /**
   * Swaps the buttons for a spinner and covers the page; the back button stays.
   */
  isBusy: boolean
  onSend: () => void
  /** Asked before `onDiscard`. */
  question: string
  onDiscard: () => void
}

/** The page on which every mail is written: recipients, subject, files and text. */
export function MailForm(props: MailFormProps) {
  const { title, mail, onChange, isSubjectFixed, body, isBusy, onSend, question, onDiscard } = props
  // Loaded once for both address lines, which pass it on to their searches.
  const setting = useLoad(() => VelmoraIc.getMailOrgSetting(), [])
  const [searches, setSearches] = useState({ tos: '', cCs: '' })
  // The first line with more than blanks in its search, "tos" before "cCs"; undefined when both
  // are empty.
  const searching = (['tos', 'cCs'] as const).find(line => searches[line].trim())
  const [isTyping, setIsTyping] = useState(false)
  // Reported by the editor for pictures in the text, which aren't part of `mail.files`.
  const [isUploading, setIsUploading] = useState(false)
  // It would be left out.
  const unfinished =
    isTyping || searching
      ? 'Vui lòng chọn người nhận trong danh sách, hoặc xóa tên đang nhập.'
      : isUploading && 'Ảnh đang được tải lên, vui lòng đợi trong giây lát.'

  // Without a search both lines pass this test. With "an" typed in "cCs", `searching` is "cCs", so
  // the "tos" line yields false and isn't drawn.
  const addressLine = (line: 'tos' | 'cCs', title: string) =>
    (searching ?? line) === line && (
      <SenToUser
        title={title}
        list={mail[line]}
        onChange={list => onChange({ [line]: list })}
        search={searches[line]}
        onSearch={text => {
          // Built from the latest state, so the other line's search survives when both change
          // before a render.
          setSearches(old => ({ ...old, [line]: text }))
          // Typing is the chance to retry a setting that failed to load; clearing the text doesn't
          // trigger it.
          if (text && setting.failure) setting.reload()
        }}
        onTyping={setIsTyping}
        setting={setting.value}
      />
    )
  // Wraps an action so that the keyboard is down before a sheet opens or a mail is sent.
  const withoutKeyboard = (act: () => void) => () => {
    hideKeyboard()
    act()
  }
  // `onDiscard` runs only from the destructive button; the other one just closes the alert.
  const askToDiscard = () =>
    showAlert(question, [{ text: 'Hủy' }, { text: 'Xóa', isDestructive: true, onPress: onDiscard }])

  // The send button stays pressable when something is unfinished: it turns grey, and a tap tells
  // the reason instead of calling `onSend`.
  const buttons = (
    <>
      <BarButton icon="trash" aria-label="Xóa thư" color={colors.text.tertiary} onPress={askToDiscard} />
      <AddMedia withFiles kinds={['photo']} value={mail.files} onChange={files => onChange({ files })}>
        {open => (
          <BarButton
            icon="paperclip"
            aria-label="Đính kèm"
            color={colors.text.tertiary}
            onPress={withoutKeyboard(open)}
          />
        )}
      </AddMedia>
      <BarButton
        icon="send"
        aria-label="Gửi"
        color={unfinished ? colors.gray40 : colors.blue}
        onPress={withoutKeyboard(unfinished ? () => tell(unfinished) : onSend)}
      />
    </>
  )
  // The subject and the files are hidden during a search but keep their values, since those are in
  // the parent's mail.
  const fields = (
    <>
      {addressLine('tos', 'Đến')}
      {addressLine('cCs', 'Cc')}
      {!searching && (
        <View style={styles.line}>
          {isSubjectFixed ? (
            <Text preset="App/Body/14 - Semi Bold" style={styles.fixedSubject} text={mail.subject} />
          ) : (
            <Input
              aria-label="Tiêu đề thư"
              placeholder="Tiêu đề"
              value={mail.subject}
              onChangeText={subject => onChange({ subject })}
              style={styles.subject}
            />
          )}
        </View>
      )}
      {!searching && mail.files.length > 0 && (
        <View style={[styles.line, styles.files]}>
          <MediaStrip items={mail.files} onChange={files => onChange({ files })} />
        </View>
      )}
    </>
  )
  return (
    <Screen
      isWhite
      bar={
        <TopBar
          left={<BackButton onPress={goBack} />}
          title={title}
          right={
            isBusy ? (
              <ActivityIndicator accessibilityLabel="Đang xử lý" color={colors.blue} style={styles.busy} />
            ) : (
              buttons
            )
          }
          style={styles.bar}
          titleStyle={styles.title}
        />
      }
    >
      <Editor
        key={body?.key}
        isInScreen
        autoFocus={body?.autoFocus}
        isCovered={!!searching}
        initialHTML={mail.content}
        initialHeight={dimensions.windowHeight / 2}
        placeholder="Nội dung thư"
        onChangeText={content => onChange({ content })}
        onUploading={setIsUploading}
        content={fields}
      />
      {isBusy && <View style={[StyleSheet.absoluteFill, styles.cover]} />}
    </Screen>
  )
}

/**
 * Shared by the bar and the field lines, so that their rules look alike.
 */
const ruled = { borderBottomWidth: 1, borderBottomColor: colors.separator.opaque }
const styles = StyleSheet.create({
  bar: ruled,
  title: { alignItems: 'flex-start' },
  busy: { width: 48, height: 48 },
  line: { ...ruled, paddingHorizontal: 16 },
  subject: { ...commonStyle.body_14_Emphasized, minHeight: 48 },
  fixedSubject: { paddingVertical: 13 },
  files: { paddingVertical: 12 },
  cover: { backgroundColor: 'rgba(255, 255, 255, 0.6)' },
})
