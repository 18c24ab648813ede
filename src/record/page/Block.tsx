import { type ReactNode, useState } from 'react'
import { LayoutAnimation, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Motion } from '@/kit/Motion'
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

/** A titled part within a block, set off by a line: above it, or below if it `isFirst`. */
export const InnerBlock = ({ title, isFirst, children }: { title: string; isFirst?: boolean; children: ReactNode }) => (
  <View style={[styles.inner, isFirst ? styles.overLine : styles.underLine]}>
    <Text preset="App/Body/14 - Semi Bold" text={title} />
    {children}
  </View>
)

const unfolding = { '0%': { opacity: 0 }, '100%': { opacity: 1 } }

type CollapsedViewProps = { isCollapsed: boolean; duration?: number; children: ReactNode }

/** Hides its children and lets them fade in again. Hidden, they don't exist, and so load nothing. */
export function CollapsedView({ isCollapsed, duration = 350, children }: CollapsedViewProps) {
  const [wasCollapsed, setWasCollapsed] = useState(isCollapsed)
  if (isCollapsed) {
    if (!wasCollapsed) setWasCollapsed(true)
    return null
  }
  if (!wasCollapsed) return children
  return (
    <Motion frames={unfolding} duration={duration}>
      {children}
    </Motion>
  )
}

/** Just before something folds or unfolds: what stands below it moves along. */
export const moveAlong = (duration = 350) =>
  LayoutAnimation.configureNext({ duration, update: { type: 'easeInEaseOut' } })

type FoldingBlockProps = {
  title: string
  text?: string
  startsFolded?: boolean
  foldTime?: number
  children: ReactNode
}

/** A `Block` that its title folds away. */
export function FoldingBlock({ title, text, startsFolded, foldTime, children }: FoldingBlockProps) {
  const [isOpen, setIsOpen] = useState(!startsFolded)
  const toggle = () => {
    moveAlong(foldTime)
    setIsOpen(!isOpen)
  }
  return (
    <Card>
      <Pressable aria-expanded={isOpen} onPress={toggle} style={styles.top}>
        <View style={styles.title}>
          <Text preset="App/Heading/H3" text={title} />
          {!!text && <Text color={colors.text.secondary} text={text} />}
        </View>
        <Icon name={isOpen ? 'chevron_up' : 'chevron_down'} size={20} color={colors.text.tertiary} />
      </Pressable>
      <CollapsedView isCollapsed={!isOpen} duration={foldTime}>
        <View style={styles.body}>{children}</View>
      </CollapsedView>
    </Card>
  )
}

const styles = StyleSheet.create({
  top: { ...commonStyle.rowCenter, gap: 12, paddingVertical: 8 },
  title: { flex: 1 },
  body: { gap: 12, paddingTop: 4, paddingBottom: 8 },
  inner: { gap: 12, borderColor: colors.separator.opaque },
  underLine: { paddingTop: 12, borderTopWidth: 1 },
  overLine: { paddingBottom: 12, borderBottomWidth: 1 },
  alone: { paddingTop: 8 },
})
