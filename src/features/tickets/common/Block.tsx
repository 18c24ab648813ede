/*
 * Groups content into cards, with or without a title, with inner parts set off by lines, or with a
 * header that folds the rest away. `Block` leaves its title to `Card`, while `FoldingBlock` draws
 * its own so that the whole header can be pressed. Only the folding one keeps state, and its owner
 * isn't told of a change.
 */
import { type ReactNode, useState } from 'react'
import { LayoutAnimation, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Motion } from '@/kit/Motion'
import { Card } from '@/kit/page/Cards'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

/**
 * Without a title the body gets 8 points of space above it instead of 4.
 */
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

type FoldingBlockProps = {
  title: string
  text?: string
  startsFolded?: boolean
  foldTime?: number
  children: ReactNode
}

/** A `Block` that its title folds away. Folded, its children don't exist, and so load nothing. */
export function FoldingBlock({ title, text, startsFolded, foldTime = 350, children }: FoldingBlockProps) {
  // `startsFolded` counts on the first render only; changing it later neither folds nor opens the
  // block.
  const [isOpen, setIsOpen] = useState(!startsFolded)
  // Tells a block that starts open from one the user opened: the first appears at once, the second
  // fades in.
  const [wasPressed, setWasPressed] = useState(false)
  const toggle = () => {
    // This applies to the next layout change, so it has to come before the state is set. It eases
    // what moves or resizes, while `Motion` fades the body in over the same time.
    LayoutAnimation.configureNext({ duration: foldTime, update: { type: 'easeInEaseOut' } })
    setWasPressed(true)
    setIsOpen(!isOpen)
  }
  // Creating the element mounts nothing yet; that happens where it is placed below. Folding
  // unmounts the children, so state they hold is lost.
  const body = <View style={styles.body}>{children}</View>
  return (
    <Card>
      <Pressable aria-expanded={isOpen} onPress={toggle} style={styles.top}>
        <View style={styles.title}>
          <Text preset="App/Heading/H3" text={title} />
          {!!text && <Text color={colors.text.secondary} text={text} />}
        </View>
        <Icon name={isOpen ? 'chevron_up' : 'chevron_down'} size={20} color={colors.text.tertiary} />
      </Pressable>
      {isOpen &&
        (wasPressed ? (
          <Motion frames={unfolding} duration={foldTime}>
            {body}
          </Motion>
        ) : (
          body
        ))}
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
