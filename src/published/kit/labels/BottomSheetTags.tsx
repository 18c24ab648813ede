import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { throwError } from '@/core/messages/throwError'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { TextFields } from '@/kit/fields/TextFields'
import { Icon } from '@/kit/icons/Icon'
import type { TagColor } from '@/kit/labels/Tag'
import { type PickedTag, TagPicker } from '@/kit/labels/TagPicker'
import { BackButton, TopBar } from '@/kit/page/TopBar'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { type SheetHandle, useSheetHandle } from '@/kit/sheets/useSheetHandle'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

export const TagSheetAction = { List: 0, Create: 1 } as const

const offered = { Grey: 'Xám', Blue: 'Xanh dương', Green: 'Xanh lá', Yellow: 'Vàng', Red: 'Đỏ' }
type NewColor = keyof typeof offered

type BottomSheetTagsProps<Item> = {
  ref?: Ref<SheetHandle>
  data: Item[]
  /** What the record carries now. */
  selectedTemps?: Item[]
  multiple?: boolean
  isCreateTag?: boolean
  actionDefault?: (typeof TagSheetAction)[keyof typeof TagSheetAction]
  /** Called half a second after confirming, when the sheet has gone. */
  onPutTags?: (tags: Item[]) => void
  /** The owner creates the tag, adds it to `data`, and calls one of the two. */
  onCreateTag?: (name: string, color: NewColor, onSuccess: () => void, onError: (message: string) => void) => void
  onCloseBS?: () => void
}

/** A `TagPicker` in which people may also make a new label. */
export function BottomSheetTags<Item extends PickedTag>(props: BottomSheetTagsProps<Item>) {
  const { ref, data, selectedTemps = [], multiple, isCreateTag, onPutTags, onCreateTag, onCloseBS } = props
  if (!Array.isArray(data)) throwError('Data must be an array')
  const onlyCreates = props.actionDefault === TagSheetAction.Create
  const list = useRef<SheetHandle>(null)
  const form = useRef<SheetHandle>(null)
  const { hide, sheet } = useSheetHandle(form, {})
  useImperativeHandle(ref, () => ({
    onShow: async () => (onlyCreates ? form : list).current?.onShow(),
    onHide: then => (sheet.isOpen ? form : list).current?.onHide(then),
  }))
  const [name, setName] = useState('')
  const [color, setColor] = useState<NewColor>('Grey')
  const [isCreating, setIsCreating] = useState(false)

  const close = () => {
    setName('')
    onCloseBS?.()
  }
  const leaveForm = () => (onlyCreates ? hide(close) : hide(() => list.current?.onShow()))
  const startOver = () => {
    setIsCreating(false)
    setName('')
    setColor('Grey')
  }
  const create = () => {
    if (!onCreateTag) return
    setIsCreating(true)
    const onSuccess = () => {
      startOver()
      if (!onlyCreates) form.current?.onHide(() => list.current?.onShow())
    }
    onCreateTag(name, color, onSuccess, message => {
      ToastShow({ type: 'error', message, icon: 'alert_triangle_color', bottomOffset: 100 })
      startOver()
    })
  }
  return (
    <>
      <TagPicker
        ref={list}
        labelString="Gắn nhãn"
        enableSearch
        placeholderSearch="Nhập tên nhãn để tìm kiếm"
        preventTouchOver
        multiple={multiple}
        tags={data}
        chosen={selectedTemps}
        matches={(text, search) => text.toLowerCase().includes(search.toLowerCase())}
        iconRightAction={isCreateTag ? 'plus' : undefined}
        onRightAction={() => list.current?.onHide(() => form.current?.onShow())}
        onConfirm={tags => setTimeout(() => onPutTags?.(tags), 500)}
        onClose={close}
      />
      <Sheet
        {...sheet}
        onClose={leaveForm}
        onPressOutside={() => {}}
        label="Thêm nhãn"
        title={<TopBar left={!onlyCreates && <BackButton onPress={leaveForm} />} title="Thêm nhãn" />}
        style={{ backgroundColor: colors.background.secondary }}
      >
        <View style={styles.form}>
          <TextFields placeholder="Tên nhãn" value={name} onChangeText={setName} debounceTime={100} />
          <Text preset="App/Body/14 - Semi Bold" text="Chọn màu" />
          <View role="radiogroup" style={styles.colors}>
            {(Object.keys(offered) as NewColor[]).map(one => (
              <ColorItem key={one} color={one} isSelected={one === color} onPress={() => setColor(one)} />
            ))}
          </View>
        </View>
        <SheetFooter>
          <Button text="Tạo nhãn" disabled={!name} isLoading={isCreating} onPress={create} />
        </SheetFooter>
      </Sheet>
    </>
  )
}

const fills: Partial<Record<TagColor, string>> = {
  Blue: colors.blue60,
  Green: colors.green60,
  Yellow: colors.yellow60,
  Red: colors.red60,
  Purple: colors.purple60,
  Cyan: colors.cyan60,
  Orange: colors.orange60,
  Lime: colors.lime60,
  Magneta: colors.magneta60,
}

type ColorItemProps = { color?: TagColor; isSelected?: boolean; onPress?: () => void }

export const ColorItem = ({ color = 'Grey', isSelected = false, onPress }: ColorItemProps) => (
  <Pressable
    role="radio"
    aria-checked={isSelected}
    aria-label={offered[color as NewColor] ?? color}
    onPress={() => !isSelected && onPress?.()}
    style={[styles.color, { backgroundColor: fills[color] ?? colors.gray60 }]}
  >
    {isSelected && <Icon name="check" size={19} color={colors.baseWhite} />}
  </Pressable>
)

const styles = StyleSheet.create({
  form: { gap: 24, padding: 16 },
  colors: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  color: { ...commonStyle.center, width: 32, height: 32, borderRadius: 16 },
})
