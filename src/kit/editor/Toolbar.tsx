import type { ReactElement } from 'react'
import { Platform, ScrollView, StyleSheet, View } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { Svg_v2 } from '../icons/sets/Svg_v2'
import { commonStyle } from '../tokens'

export const iconToolbarMapping = {
  heading1: Svg_v2.icon_heading,
  paragraph: Svg_v2.icon_paragraph,
  bold: Svg_v2.icon_bold,
  italic: Svg_v2.icon_italic,
  underline: Svg_v2.icon_underline,
  strikeThrough: Svg_v2.icon_strike_through,
  orderedList: Svg_v2.icon_numbering,
  unorderedList: Svg_v2.icon_bullet,
  image: Svg_v2.icon_add_image_editor,
  link: Svg_v2.icon_add_link,
  undo: Svg_v2.icon_undo,
  redo: Svg_v2.icon_redo,
  keyboard: Svg_v2.icon_keyboard,
}
type ToolbarAction = keyof typeof iconToolbarMapping

export const DEFAULT_ICON_TOOLBAR = [
  ...(['heading1', 'paragraph', 'line_space'] as const),
  ...(['bold', 'italic', 'underline', 'strikeThrough', 'line_space'] as const),
  ...(['orderedList', 'unorderedList', 'line_space', 'image', 'link', 'line_space', 'undo', 'redo'] as const),
]
type Entry = (typeof DEFAULT_ICON_TOOLBAR)[number]

/** An action's icon; nothing for what has none. */
export const getIconActions = (action: string, selected = false) =>
  Object.hasOwn(iconToolbarMapping, action)
    ? iconToolbarMapping[action as ToolbarAction](selected ? '#021337' : undefined)
    : undefined

/** How each entry of the toolbar is drawn. */
export const mappingIcon = () =>
  Object.fromEntries(
    DEFAULT_ICON_TOOLBAR.map(entry => [
      entry,
      ({ selected }: { selected?: boolean }) =>
        entry === 'line_space' ? (
          <View style={styles.space}>
            <View style={styles.line} />
          </View>
        ) : (
          <View style={[styles.icon, selected && styles.selected]}>{getIconActions(entry, selected)}</View>
        ),
    ]),
  ) as Record<Entry, (state: { selected?: boolean }) => ReactElement>

/** What a screen reader says, and the editing command of browsers behind it. */
const tools: Record<ToolbarAction, { label: string; command?: string; value?: string }> = {
  heading1: { label: 'Tiêu đề', command: 'formatBlock', value: 'h1' },
  paragraph: { label: 'Đoạn văn', command: 'formatBlock', value: 'p' },
  bold: { label: 'Đậm', command: 'bold' },
  italic: { label: 'Nghiêng', command: 'italic' },
  underline: { label: 'Gạch chân', command: 'underline' },
  strikeThrough: { label: 'Gạch ngang', command: 'strikeThrough' },
  orderedList: { label: 'Danh sách số', command: 'insertOrderedList' },
  unorderedList: { label: 'Danh sách', command: 'insertUnorderedList' },
  image: { label: 'Thêm ảnh' },
  link: { label: 'Thêm liên kết' },
  undo: { label: 'Hoàn tác', command: 'undo' },
  redo: { label: 'Làm lại', command: 'redo' },
  keyboard: { label: 'Ẩn bàn phím', command: 'blur' },
}

/** In a browser a press would take the caret out of the text. */
const keepsFocus = Platform.OS === 'web' && { onMouseDown: (event: Event) => event.preventDefault() }

type ToolbarProps = {
  /** The commands that are on where the caret stands. */
  active: string[]
  onRun: (command: string, value?: string) => void
  onPressAddImage: () => void
  onInsertLink: () => void
}

export function Toolbar({ active, onRun, onPressAddImage, onInsertLink }: ToolbarProps) {
  const icons = mappingIcon()
  const press = (action: ToolbarAction) => {
    const { command, value } = tools[action]
    if (command) onRun(command, value)
    else if (action === 'image') onPressAddImage()
    else onInsertLink()
  }
  return (
    <View role="toolbar" {...keepsFocus} style={styles.bar}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="always"
        contentContainerStyle={styles.actions}
      >
        {DEFAULT_ICON_TOOLBAR.map((entry, place) => {
          if (entry === 'line_space') return <View key={place}>{icons.line_space({})}</View>
          const { label, command = '', value = command } = tools[entry]
          const selected = active.includes(value)
          return (
            <Pressable
              key={place}
              aria-label={label}
              aria-pressed={selected}
              reach={40}
              onPress={() => press(entry)}
              style={styles.action}
            >
              {icons[entry]({ selected })}
            </Pressable>
          )
        })}
      </ScrollView>
      <Pressable aria-label={tools.keyboard.label} onPress={() => press('keyboard')} style={styles.keyboard}>
        <View style={styles.divider} />
        {getIconActions('keyboard')}
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: 40, backgroundColor: '#F0F2F4' },
  actions: { ...commonStyle.rowCenter, paddingLeft: 8 },
  action: { ...commonStyle.center, width: 36, height: 40 },
  keyboard: { ...commonStyle.center, width: 40, height: 38 },
  divider: { position: 'absolute', left: 0, top: 9, width: 1, height: 20, borderRadius: 1, backgroundColor: '#D9DCE1' },
  space: { width: 7, height: 22, margin: 3 },
  line: { width: 1, height: 16, backgroundColor: '#D9DCE1' },
  icon: { ...commonStyle.center, width: 25, height: 25 },
  selected: { backgroundColor: '#E8EAED', borderRadius: 4 },
})
