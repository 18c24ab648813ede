import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { FormField } from '@/kit/fields/FormField'
import { TextInputGrowing } from '@/kit/fields/TextInputGrowing'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { commonStyle } from '@/kit/tokens'

/** The reason of a leave. */
export const ItemInput = ({ value, onChange }: { value: string; onChange: (text: string) => void }) => (
  <FormField label="Lý do nghỉ phép" isRequired>
    <View style={styles.line}>
      <TextInputGrowing
        aria-label="Lý do nghỉ phép"
        placeholder="Nhập lý do nghỉ phép"
        value={value}
        onChangeText={onChange}
        style={styles.input}
      />
      {!!value && (
        <Pressable aria-label="Xoá lý do" onPress={() => onChange('')}>
          <SvgCP.icon_clear_textInput />
        </Pressable>
      )}
    </View>
  </FormField>
)

const styles = StyleSheet.create({
  line: { ...commonStyle.rowCenter, gap: 12 },
  input: { flex: 1, fontSize: 16 },
})
