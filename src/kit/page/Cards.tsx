import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Div, type DivProps } from '../Div'
import { Icon, type IconName } from '../icons/Icon'
import { PartGuard } from '../states/PartGuard'
import { Text } from '../text/Text'
import { borderRadius, colors, commonStyle, dimensions, topShadow } from '../tokens'

type CardProps = {
  title?: string
  /** Beside the title: a status, a small button. */
  right?: ReactNode
  children?: ReactNode
}

/** A white section of a grey page: `<Card title="Thông tin chung"><Fact … /></Card>`. */
export const Card = ({ title, right, children }: CardProps) => (
  <View style={styles.card}>
    {!!(title || right) && (
      <View style={styles.cardTop}>
        <View style={styles.cardTitle}>
          {!!title && <Text role="heading" aria-level={2} preset="App/Heading/H3" text={title} />}
        </View>
        {right}
      </View>
    )}
    <PartGuard>{children}</PartGuard>
  </View>
)

type CardDefaultProps = DivProps & { count?: number; noPadding?: boolean; containerStyle?: StyleProp<ViewStyle> }

/** A record or a section on a grey page. A `count` above 1 makes it the top of a pile. */
export const CardDefault = ({ count = 0, noPadding, containerStyle, children, ...rest }: CardDefaultProps) => (
  <View style={[styles.pile, containerStyle]}>
    <Div
      rounded={borderRadius.card}
      w={dimensions.width_32}
      ml={16}
      mb={12}
      bg={colors.background.primary}
      style={topShadow.sm}
      p={noPadding ? 0 : 16}
      {...rest}
      zIndex={3}
    >
      {children}
    </Div>
    {count > 1 && <View style={[styles.strip, styles.second]} />}
    {count > 2 && <View style={[styles.strip, styles.third]} />}
  </View>
)

/** A grey block inside a card. */
export const CardElement = (props: DivProps) => (
  <Div rounded={borderRadius.element} w={dimensions.width_32 - 32} bg={colors.gray10} p={12} {...props} />
)

type CardReportProps = {
  count?: ReactNode
  nameField?: string
  iconName?: IconName
  iconColor?: string
  cardBgColor?: string
  fullRowWidth?: number
  itemHeight?: number
  numberOfItemInRow?: number
}

/** One figure of a dashboard; `numberOfItemInRow` of them fill a row. */
export function CardReport({
  count,
  nameField,
  iconName,
  iconColor,
  cardBgColor = colors.baseWhite,
  fullRowWidth = dimensions.width_32,
  itemHeight,
  numberOfItemInRow: inRow = 2,
}: CardReportProps) {
  const size = {
    width: (fullRowWidth - 8 * (inRow - 1)) / inRow,
    minHeight: itemHeight ?? { 1: 74, 2: 96 }[inRow] ?? 124,
  }
  const isStacked = inRow === 3
  return (
    <View style={[styles.report, size, { backgroundColor: cardBgColor }]}>
      <View style={isStacked ? styles.stackedCaption : styles.caption}>
        <Text
          preset="App/Caption/12 - Regular"
          text={nameField}
          style={isStacked ? styles.underIcon : styles.besideIcon}
        />
        {iconName && <Icon name={iconName} size={18} color={iconColor} />}
      </View>
      <Text color={colors.labels.primary} style={styles.figure}>
        {count || 0}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { ...commonStyle.card, paddingHorizontal: 16, paddingVertical: 8 },
  cardTop: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  cardTitle: { flex: 1 },
  pile: { marginBottom: 12 },
  strip: {
    position: 'absolute',
    height: 6,
    backgroundColor: colors.baseWhite,
    borderBottomLeftRadius: borderRadius.card,
    borderBottomRightRadius: borderRadius.card,
    ...topShadow.sm,
  },
  second: { width: dimensions.width_32 - 24, bottom: 6, left: 28, opacity: 0.9, zIndex: 1 },
  third: { width: dimensions.width_32 - 40, bottom: 0, left: 36, opacity: 0.8, zIndex: 0 },
  report: {
    borderRadius: borderRadius.card,
    padding: 12,
    justifyContent: 'space-between',
    ...topShadow.sm,
  },
  caption: { flexDirection: 'row', justifyContent: 'space-between' },
  stackedCaption: { flexDirection: 'column-reverse', alignItems: 'flex-start' },
  besideIcon: { flex: 1, marginRight: 12 },
  underIcon: { marginTop: 6 },
  figure: { fontSize: dimensions.scale(24), fontWeight: '600', lineHeight: dimensions.scale(32) },
})
