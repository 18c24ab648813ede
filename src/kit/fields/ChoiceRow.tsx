import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { isNullOrEmpty } from '@/core/isNullOrEmpty'
import { Pressable } from '../buttons/Pressable'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'
import { ChoiceMark } from './ChoiceMark'

export type Choice = {
  id: string | number
  name: string
  description?: string
  /** At the right end: what is left of it, for example. */
  detail?: string | number
  disabled?: boolean
}

/** Of what a search gave, those with an id: a colleague may have no account. */
export const choosable = <Item extends Choice>(found: Item[]) => found.filter(({ id }) => !isNullOrEmpty(id))

type ChoiceRowProps = {
  item: Choice
  type: 'radio' | 'checkbox'
  isChosen: boolean
  isLast?: boolean
  /** Where the description is cut. */
  lines?: number
  onPress: () => void
  /** In place of the name. */
  children?: ReactNode
}

/** One of the things to choose from. */
export function ChoiceRow({ item, type, isChosen, isLast, lines = 2, onPress, children }: ChoiceRowProps) {
  const { name, description, detail, disabled } = item
  const preset = isChosen ? 'App/Body/16 - Semi Bold' : 'App/Body/16 - Regular'
  return (
    <Pressable role={type} aria-checked={isChosen} disabled={disabled} onPress={onPress} style={styles.row}>
      <ChoiceMark type={type} isOn={isChosen} disabled={disabled} />
      <View style={[styles.content, !isLast && styles.line]}>
        <View style={styles.texts}>
          {children ?? (
            <Text
              preset={preset}
              color={isChosen ? colors.text.accent : disabled ? colors.text.disabled : undefined}
              numberOfLines={2}
              text={name || 'Không có tên'}
            />
          )}
          {!!description && (
            <Text
              preset="App/Caption/12 - Regular"
              color={colors.text.tertiary}
              numberOfLines={lines}
              text={description}
            />
          )}
        </View>
        {detail !== undefined && (
          <Text preset={preset} style={commonStyle.evenDigits}>
            {detail}
          </Text>
        )}
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 16, minHeight: 56, paddingLeft: 20 },
  content: { ...commonStyle.rowCenter, flex: 1, alignSelf: 'stretch', gap: 12, paddingVertical: 10, paddingRight: 20 },
  line: { borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  texts: { flex: 1, gap: 2 },
})
