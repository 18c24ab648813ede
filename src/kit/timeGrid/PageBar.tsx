import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { Icon } from '../icons/Icon'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'

/** How the pages of a grid turn, by swipe and by button. */
export type Paging = {
  /** Names the page in front. */
  page: string | number
  onTurn: (by: -1 | 1) => void
  isFirst?: boolean
  isLast?: boolean
}

type PageBarProps = Omit<Paging, 'page'> & {
  /** For the buttons' labels: "Tuần" gives "Tuần trước" and "Tuần sau". */
  unit: string
  children: ReactNode
}

/** What the page shows, between the two buttons that turn it. */
export function PageBar({ unit, onTurn, isFirst, isLast, children }: PageBarProps) {
  const button = (by: -1 | 1, isAtEnd?: boolean) => (
    <Pressable
      aria-label={`${unit} ${by < 0 ? 'trước' : 'sau'}`}
      disabled={isAtEnd}
      onPress={() => onTurn(by)}
      style={styles.button}
    >
      <Icon name={by < 0 ? 'chevron_left' : 'chevron_right'} size={22} color={isAtEnd ? colors.gray40 : colors.blue} />
    </Pressable>
  )
  return (
    <View style={styles.bar}>
      {button(-1, isFirst)}
      {typeof children === 'string' ? <Text preset="App/Body/14 - Semi Bold" text={children} /> : children}
      {button(1, isLast)}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { ...commonStyle.flexRowCenterBetween, paddingHorizontal: 2, backgroundColor: colors.background.primary },
  button: { ...commonStyle.center, width: 44, height: 44 },
})
