import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Card } from '@/kit/page/Cards'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

type BlockProps = { title?: string; right?: ReactNode; children: ReactNode }

/** A card of a detail that keeps its children apart. */
export const Block = ({ children, ...top }: BlockProps) => (
  <Card {...top}>
    <View style={[styles.body, !top.title && styles.alone]}>{children}</View>
  </Card>
)

type FoldingBlockProps = { title: string; startsFolded?: boolean; children: ReactNode }

/** A `Block` that its title folds away. Folded, its children don't exist, and so load nothing. */
export function FoldingBlock({ title, startsFolded, children }: FoldingBlockProps) {
  const [isOpen, setIsOpen] = useState(!startsFolded)
  return (
    <Card>
      <Pressable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.top}>
        <Text preset="App/Heading/H3" style={styles.title} text={title} />
        <Icon name={isOpen ? 'chevron_up' : 'chevron_down'} size={20} color={colors.text.tertiary} />
      </Pressable>
      {isOpen && <View style={styles.body}>{children}</View>}
    </Card>
  )
}

const styles = StyleSheet.create({
  top: { ...commonStyle.rowCenter, gap: 12, paddingVertical: 8 },
  title: { flex: 1 },
  body: { gap: 12, paddingTop: 4, paddingBottom: 8 },
  alone: { paddingTop: 8 },
})
