import { Children, Fragment, isValidElement, type ReactNode, useEffect, useRef } from 'react'
import { StyleSheet } from 'react-native'
import { Text } from '../text/Text'
import { borderRadius, colors } from '../tokens'
import { Guard } from './Guard'

type PartProps = { children: ReactNode }

/** Around one card, row or section: a record that can't be drawn costs its own place, not the page. */
export const PartGuard = ({ children }: PartProps) => (
  <Guard fallback={(_, reset) => <Lost part={children} reset={reset} />}>{children}</Guard>
)

/** Each element of a fragment in a guard of its own. What stands alone is the whole page, which has one already. */
export function GuardEach({ children }: PartProps) {
  const parts = isValidElement<PartProps>(children) && children.type === Fragment ? children.props.children : children
  return Children.count(parts) > 1 ? Children.map(parts, part => part && <PartGuard>{part}</PartGuard>) : children
}

/** Tries again as soon as there is something new to draw. */
function Lost({ part, reset }: { part: ReactNode; reset: () => void }) {
  const failed = useRef(part)
  useEffect(() => {
    if (failed.current !== part) reset()
  }, [part])
  return <Text color={colors.labels.tertiary} style={styles.text} text="Không hiển thị được phần này" />
}

const styles = StyleSheet.create({
  text: {
    padding: 16,
    marginBottom: 12,
    borderRadius: borderRadius.card,
    // Some pages have a colour.
    backgroundColor: colors.background.primary,
    textAlign: 'center',
  },
})
