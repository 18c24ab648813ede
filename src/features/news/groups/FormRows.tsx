import { type ComponentProps, type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import type { Choice } from '@/kit/fields/ChoiceRow'
import { type FieldPosition, FormField } from '@/kit/fields/FormField'
import { Icon } from '@/kit/icons/Icon'
import { BarButton } from '@/kit/page/TopBar'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { avatarKeys, checkName } from '../shared/groupVocabulary'
import { MemberChips } from './MemberChips'

const Line = ({ text, color, children }: { text: string; color?: string; children?: ReactNode }) => (
  <View style={styles.line}>
    {children}
    <Text preset="App/Body/16 - Regular" color={color} style={styles.fill} text={text} />
    <Icon name="chevron_right" size={20} color={colors.labels.tertiary} />
  </View>
)

type CodeRowProps = {
  label: string
  prompt: string
  position: FieldPosition
  items: (Choice & { id: number })[]
  value?: number
  onChange: (code: number) => void
}

/** A code that isn't among the items counts as chosen, and reads as the prompt. */
export function CodeRow({ label, prompt, position, items, value, onChange }: CodeRowProps) {
  const [isOpen, setIsOpen] = useState(false)
  const chosen = items.find(({ id }) => id === value)
  return (
    <>
      <FormField label={label} position={position} isRequired onPress={() => setIsOpen(true)}>
        <Line text={chosen?.name ?? prompt} color={value ? undefined : colors.labels.placeholder} />
      </FormField>
      <ChoiceSheet
        title={label}
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        items={items}
        chosen={chosen}
        onChoose={({ id }) => onChange(id)}
      />
    </>
  )
}

/** For screen readers, in the order of `avatarKeys`. */
const avatarNames =
  'Thể thao,Tài liệu,Trò chuyện,Nhãn,Nhóm người,Chăm sóc khách hàng,Ngôi nhà,Bãi biển,Giảng dạy,Toà nhà,Tiền,Sách,Thông tin,Cúp,Loa'.split(
    ',',
  )

export function AvatarRow({ value, onChange }: { value?: string; onChange: (avatar: string) => void }) {
  const [isOpen, setIsOpen] = useState(false)
  const isChosen = !!value && value !== 'none'
  return (
    <>
      <FormField label="Ảnh đại diện" position="last" onPress={() => setIsOpen(true)}>
        <Line
          text={isChosen ? 'Thay đổi ảnh đại diện' : 'Chọn ảnh đại diện'}
          color={isChosen ? colors.text.accent : colors.labels.placeholder}
        >
          {checkName(value || 'none', 50)}
        </Line>
      </FormField>
      <Sheet title="Ảnh đại diện" isOpen={isOpen} onClose={() => setIsOpen(false)}>
        <View role="radiogroup" style={styles.avatars}>
          {avatarKeys.map((key, index) => (
            <Pressable
              key={key}
              role="radio"
              aria-label={avatarNames[index]}
              aria-checked={key === value}
              onPress={() => {
                onChange(key)
                setIsOpen(false)
              }}
              style={[styles.avatar, key === value && styles.chosen]}
            >
              {checkName(key, 50)}
            </Pressable>
          ))}
        </View>
      </Sheet>
    </>
  )
}

type MembersRowProps = ComponentProps<typeof MemberChips>

export function MembersRow({ members, onChange }: MembersRowProps) {
  const pick = () => open('AddEmployList', { listMember: members, routeName: 'CreateGroups', onChoose: onChange })
  return members.length ? (
    <FormField label="Thành viên" contentStyle={styles.members}>
      <View style={commonStyle.rowCenter}>
        <View style={styles.fill}>
          <MemberChips members={members} onChange={onChange} />
        </View>
        <BarButton
          icon="chevron_right"
          size={44}
          color={colors.labels.tertiary}
          aria-label="Thêm thành viên"
          onPress={pick}
        />
      </View>
    </FormField>
  ) : (
    <FormField label="Thành viên" onPress={pick}>
      <Line text="Thêm thành viên" color={colors.labels.placeholder} />
    </FormField>
  )
}

const styles = StyleSheet.create({
  line: { ...commonStyle.rowCenter, gap: 12 },
  fill: { flex: 1 },
  members: { paddingRight: 4 },
  avatars: { flexDirection: 'row', flexWrap: 'wrap', padding: 16, rowGap: 8 },
  avatar: {
    ...commonStyle.center,
    width: '20%',
    height: 66,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: 'transparent',
  },
  chosen: { borderColor: colors.blue },
})
