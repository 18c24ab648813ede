import { type ReactElement, type ReactNode, useState } from 'react'
import { PixelRatio, ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'

type LineProps = {
  label: string
  icon?: IconName
  /** Nothing reads as "-". */
  value?: string | null | ReactElement
  /** Makes the value stand out. */
  color?: string
  /** Under the value: remarks and tags. */
  children?: ReactNode
}

export const Line = ({ label, icon, value, color, children }: LineProps) => (
  <View style={styles.line}>
    <View style={styles.sides}>
      <Label icon={icon} text={label} />
      {value && typeof value === 'object' ? (
        value
      ) : (
        <Text style={[styles.value, !!color && { color, fontSize: dimensions.txt_16 }]} text={value || '-'} />
      )}
    </View>
    {children}
  </View>
)

const Label = ({ icon, text }: { icon?: IconName; text: string }) => (
  <View style={styles.label}>
    {icon && <Icon name={icon} size={20} color={colors.labels.tertiary} />}
    <Text color={colors.labels.tertiary} style={styles.shrinking} text={text} />
  </View>
)

type FlagProps = { text: string; color: string; background: string; icon?: ReactElement }

export const Flag = ({ text, color, background, icon }: FlagProps) => (
  <View style={[styles.flag, { backgroundColor: background }]}>
    {icon}
    <Text preset="App/Caption/12 - Regular" color={color} style={styles.shrinking} text={text} />
  </View>
)

const twoAndAHalfLines = 2.5 * commonStyle.body_14_Regular.lineHeight

/** Two lines of a note; a longer one opens in a sheet. */
export function Note({ label = 'Ghi chú', text, hasIcon = true }: { label?: string; text: string; hasIcon?: boolean }) {
  const [isLong, setIsLong] = useState(false)
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  return (
    <View style={styles.note}>
      <Label icon={hasIcon ? 'note' : undefined} text={label} />
      <View style={hasIcon && styles.indented}>
        <Text
          numberOfLines={isLong ? 2 : 3}
          onLayout={({ nativeEvent }) => {
            if (nativeEvent.layout.height > twoAndAHalfLines * PixelRatio.getFontScale()) setIsLong(true)
          }}
          text={text}
        />
        {isLong && (
          <Pressable onPress={() => setIsOpen(true)} style={styles.more}>
            <Text color={colors.text.accent} text="Xem thêm" />
          </Pressable>
        )}
      </View>
      <Sheet isOpen={isOpen} onClose={close} title="Ghi chú" height={dimensions.windowHeight * 0.7}>
        <ScrollView contentContainerStyle={styles.whole}>
          <Text selectable preset="App/Body/16 - Regular" text={text} />
        </ScrollView>
        <SheetFooter>
          <Button text="Đóng" hierarchy="secondary-gray" onPress={close} />
        </SheetFooter>
      </Sheet>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { alignItems: 'flex-end', gap: 4, paddingVertical: 8 },
  sides: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: 16,
  },
  label: { ...commonStyle.rowCenter, gap: 8, maxWidth: '65%' },
  shrinking: { flexShrink: 1 },
  value: { flex: 1, textAlign: 'right', fontWeight: '500' },
  flag: {
    ...commonStyle.rowCenter,
    gap: 4,
    maxWidth: '100%',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 6,
  },
  note: { gap: 2, paddingVertical: 8 },
  indented: { paddingLeft: 28 },
  more: { alignSelf: 'flex-start', zIndex: 1 },
  whole: { paddingHorizontal: 16, paddingBottom: 16 },
})
