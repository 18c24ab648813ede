import { Children, cloneElement, Fragment, isValidElement, type ReactElement, type ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Button, type ButtonProps } from './Button'

const isFragment = (node: ReactNode): node is ReactElement<{ children?: ReactNode }> =>
  isValidElement(node) && node.type === Fragment

const isTextButton = (node: ReactNode): node is ReactElement<ButtonProps> =>
  isValidElement<ButtonProps>(node) && node.type === Button && !node.props.icon

function setsWidth(node: ReactNode): boolean {
  if (isFragment(node)) return Children.toArray(node.props.children).some(setsWidth)
  if (!isTextButton(node)) return false
  const { flex, width } = StyleSheet.flatten(node.props.style) ?? {}
  return flex !== undefined || width !== undefined
}

const widened = (row: ReactNode, isShared: boolean): ReactNode =>
  Children.map(row, node => {
    if (isFragment(node)) return widened(node.props.children, isShared)
    return isShared && isTextButton(node) ? cloneElement(node, { style: [styles.share, node.props.style] }) : node
  })

/** The buttons of a footer get equal parts of its width, unless one of them has a `flex` or `width` of its own. */
export const shareWidth = (row: ReactNode) => widened(row, !Children.toArray(row).some(setsWidth))

const styles = StyleSheet.create({ share: { flex: 1 } })
