import { useRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { settingApp } from '@/kit/settingApp'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'

type Option = { title: string }

type ModalOptionProps<Item extends Option> = {
  visible?: boolean
  close: () => void
  /** The last list stays while none is given. */
  listOptions?: Item[]
  /** Closing after a choice is up to the screen. */
  returnActions: (option: Item) => void
  /** The cancel line needs both. */
  cancle?: boolean
  dataCancle?: Option & { type?: unknown }
}

export function ModalOption<Item extends Option>({
  visible = false,
  close,
  listOptions,
  returnActions,
  cancle,
  dataCancle,
}: ModalOptionProps<Item>) {
  const held = useRef<Item[]>([])
  if (listOptions) held.current = listOptions
  return (
    <Sheet
      isOpen={visible}
      onClose={close}
      label="Tuỳ chọn"
      hasHandle={false}
      shadeColor="rgba(0, 0, 0, 0.4)"
      style={styles.sheet}
    >
      <ScrollView style={styles.options}>
        {held.current.map((option, index) => (
          <Pressable key={index} onPress={() => returnActions(option)} style={[styles.option, !!index && styles.line]}>
            <Text style={styles.text} color={settingApp.blueSky} text={option.title} />
          </Pressable>
        ))}
      </ScrollView>
      {cancle && dataCancle && (
        <View style={styles.cancel}>
          <Pressable onPress={close} style={styles.option}>
            <Text style={styles.text} color={settingApp.redLigth} text={dataCancle.title} />
          </Pressable>
        </View>
      )}
    </Sheet>
  )
}

const panel = { borderRadius: 8, backgroundColor: settingApp.white }
const styles = StyleSheet.create({
  sheet: { backgroundColor: 'transparent', borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  options: { ...panel, minHeight: 50 },
  option: { ...commonStyle.center, height: 55 },
  line: { borderTopWidth: 0.3, borderTopColor: settingApp.colorSperator },
  text: { fontSize: settingApp.txt_16 },
  cancel: { ...panel, marginTop: 10 },
})
