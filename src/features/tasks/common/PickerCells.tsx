import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { colors, commonStyle, topShadow } from '@/kit/tokens'
import { projectIcons } from './ProjectIcon'
import { palette } from './tables'

type CellProps = {
  name: string
  fill: string
  isChosen: boolean
  isRound?: boolean
  onPress: () => void
  children?: ReactNode
}

const Cell = ({ name, fill, isChosen, isRound, onPress, children }: CellProps) => (
  <View style={styles.place}>
    <Pressable
      role="radio"
      aria-checked={isChosen}
      aria-label={name}
      onPress={onPress}
      style={[styles.cell, isRound && styles.round, { backgroundColor: fill }]}
    >
      {children}
    </Pressable>
  </View>
)

const colorNames = 'Xanh dương,Xanh lá,Cam,Đỏ,Tím,Hồng,Xanh ngọc,Xanh rêu,Vàng đất,Nâu đỏ,Xanh đậm,Xám'.split(',')

type ChoiceProps = { value: string; onChange: (value: string) => void }

/** Six to a row. A label has the first row only, in circles. */
export const ColorCells = ({ value, onChange, isForLabel }: ChoiceProps & { isForLabel?: boolean }) => (
  <View role="radiogroup" aria-label="Màu sắc" style={styles.cells}>
    {palette.slice(0, isForLabel ? 6 : undefined).map((color, at) => (
      <Cell
        key={color}
        name={colorNames[at]!}
        fill={color}
        isChosen={color === value}
        isRound={isForLabel}
        onPress={() => onChange(color)}
      >
        {color === value && (
          <View style={styles.badge}>
            <Icon name="check" size={14} color={colors.blue} />
          </View>
        )}
      </Cell>
    ))}
  </View>
)

/** The chosen icon stands on the project's colour. */
export const IconCells = ({ value, onChange, color }: ChoiceProps & { color: string }) => (
  <View role="radiogroup" aria-label="Biểu tượng" style={styles.cells}>
    {projectIcons.map(({ key, name, draw }) => (
      <Cell
        key={key}
        name={name}
        fill={key === value ? color : colors.baseWhite}
        isChosen={key === value}
        onPress={() => onChange(key)}
      >
        {draw(key === value ? { color: colors.baseWhite } : {})}
      </Cell>
    ))}
  </View>
)

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 8 },
  place: { width: '16.66%', alignItems: 'center', paddingVertical: 7 },
  cell: { ...commonStyle.center, width: 40, height: 40, borderRadius: 10 },
  round: { borderRadius: 20 },
  badge: {
    ...commonStyle.center,
    ...topShadow.lg,
    position: 'absolute',
    top: -5,
    right: -5,
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: colors.baseWhite,
  },
})
