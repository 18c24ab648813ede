import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Platform, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native'
import { afterDrawing } from '@/core/device/screen/afterDrawing'
import { useKeyboard } from '@/core/device/screen/useKeyboard'
import { useAction } from '@/core/load/useAction'
import { type GivenFiles, uploadOrFail } from '@/services/files/upload'
import { cleanHtml } from '../html/cleanHtml'
import { HtmlFrame, type HtmlFrameHandle } from '../html/HtmlFrame'
import { ChooseImage } from '../media/ChooseImage'
import { keyboardHiding } from '../page/hideKeyboard'
import { settingApp } from '../settingApp'
import { Loading } from '../states/Loading'
import { KeyboardSpace } from './KeyboardSpace'
import { ModalAddLink, type ModalAddLinkHandle } from './ModalAddLink'
import { editorPage, type PageMessage } from './page'
import { Toolbar } from './Toolbar'

type EditorProps = {
  /** What it starts with; later changes of it are not read. */
  initialHTML?: string
  /** Above the text, and scrolls with it. */
  content?: ReactNode
  placeholder?: string
  /** Gets the whole text after every change; an empty one has no tags either. */
  onChangeText: (html: string) => void
  /** Whether a picture is on its way into the text. Whatever is sent before it is there goes without it. */
  onUploading?: (isUploading: boolean) => void
  initialHeight?: number
  /** Where the caret stands as soon as the text is there. */
  autoFocus?: 'start' | 'end'
  /** `content` needs the whole page for now, as the results of a search do. The text waits out of sight. */
  isCovered?: boolean
  /** Within a `Screen`, which has made room for the keyboard already. */
  isInScreen?: boolean
}

/** The film sites' players, which stand in the page too, could name a file of the phone. */
const isPicture = (address: string) => address.startsWith('data:image/')
/** Phones make a JPEG of what isn't a PNG. */
const toPhoto = (uri: string) => ({ uri, name: uri.startsWith('data:image/png') ? 'image.png' : 'image.jpg' })

/** Where people write a text with pictures and links. It makes room for the keyboard by itself. */
export function Editor({
  initialHTML = '',
  content,
  placeholder = '',
  onChangeText,
  onUploading,
  initialHeight = 200,
  autoFocus,
  isCovered,
  isInScreen,
}: EditorProps) {
  const scroll = useRef<ScrollViewInstance>(null)
  const frame = useRef<HtmlFrameHandle>(null)
  const linkDialog = useRef<ModalAddLinkHandle>(null)
  const pageTop = useRef(0)
  const wantsFocus = useRef(!!autoFocus)
  const { keyboardHeight, keyboardShown } = useKeyboard()
  const latest = useRef(initialHTML)
  const pasted = useRef<Promise<unknown>>(Promise.resolve())
  const [state, setState] = useState({ height: initialHeight, isFocused: false, active: [] as string[] })
  const [isChoosing, setIsChoosing] = useState(false)

  const run = (command: string, value?: string) => frame.current?.send({ command, value })
  const hear = (message: string) => {
    const { html, caret, pictures, ...news } = JSON.parse(message) as PageMessage
    if (html !== undefined) {
      latest.current = cleanHtml(html)
      onChangeText(latest.current)
    }
    if (caret !== undefined) scroll.current?.scrollTo({ y: pageTop.current + caret - 70 })
    if (pictures) {
      // The next one may be pasted while one is still on its way.
      const photos = pictures.filter(isPicture).map(toPhoto)
      pasted.current = pasted.current.then(() => addPictures(photos))
    }
    // A page that isn't laid out yet can't take the focus.
    if (news.height && wantsFocus.current) {
      wantsFocus.current = false
      frame.current?.focus()
      run('focus', autoFocus)
    }
    setState(old => ({ ...old, ...news }))
  }
  useEffect(() => keyboardHiding.add(() => run('blur')), [])
  // Android makes room for the keyboard and then shows what has the focus: the whole text, without the fields above it.
  const isOpening = useRef(!!autoFocus)
  useEffect(() => {
    if (!keyboardShown || !isOpening.current) return
    isOpening.current = false
    afterDrawing(() => scroll.current?.scrollTo({ y: 0, animated: false }))
  }, [keyboardShown])
  const addPictures = useAction(
    async (photos: GivenFiles) => ({ files: await uploadOrFail(photos) }),
    ({ files }) => {
      const pictures = files.map(({ url }) => `<br><img src="${url}" style="width: 100%; height: auto;"><br>`)
      run('insertHTML', cleanHtml(pictures.join('')))
    },
  )
  useEffect(() => {
    if (!addPictures.isBusy) return
    onUploading?.(true)
    return () => onUploading?.(false)
  }, [addPictures.isBusy])
  // A browser tells of no keyboard.
  const isTyping = state.isFocused && (Platform.OS === 'web' || keyboardShown)
  return (
    <View style={styles.page}>
      <ScrollView
        ref={scroll}
        bounces={false}
        // A browser takes every scroll for a drag, also the one that brings a focused field into sight.
        keyboardDismissMode={isCovered || Platform.OS === 'web' ? 'none' : 'on-drag'}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.scrolled}
      >
        <View
          // Whoever has begun above the text stays there.
          onStartShouldSetResponderCapture={() => {
            wantsFocus.current = false
            return false
          }}
        >
          {content}
        </View>
        <View
          style={isCovered && styles.covered}
          onLayout={({ nativeEvent }) => {
            pageTop.current = nativeEvent.layout.y
          }}
        >
          <HtmlFrame
            ref={frame}
            page={() => editorPage({ html: latest.current, placeholder, height: initialHeight })}
            label="Nội dung"
            onMessage={hear}
            style={{ height: state.height }}
          />
        </View>
      </ScrollView>
      {!isInScreen && <KeyboardSpace />}
      <View
        style={[styles.bar, isTyping ? { bottom: isInScreen ? 0 : keyboardHeight, paddingBottom: 16 } : styles.hidden]}
      >
        {state.isFocused && (
          <Toolbar
            active={state.active}
            onRun={run}
            onPressAddImage={() => setIsChoosing(true)}
            onInsertLink={() => linkDialog.current?.show()}
          />
        )}
      </View>
      <ChooseImage isVisible={isChoosing} multiple close={() => setIsChoosing(false)} selectFile={addPictures} />
      <ModalAddLink ref={linkDialog} onAddLink={address => run('createLink', address)} />
      {addPictures.isBusy && <Loading />}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  /** Room for the toolbar under the last line. */
  scrolled: { paddingBottom: 66 },
  bar: { position: 'absolute', left: 0, bottom: 0, width: '100%', minHeight: 50, backgroundColor: settingApp.white },
  covered: { height: 0, overflow: 'hidden' },
  hidden: { opacity: 0, pointerEvents: 'none' },
})
