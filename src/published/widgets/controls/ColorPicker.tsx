/*
 * Offers colours as a row of discs with a check on the chosen one. PickerRow handles layout and
 * presses; the choice itself stays with the caller.
 */
import { PickerRow } from '../dates/PickerRow'
import { FontGlyph } from '../icons/FontGlyph'

const usual =
  '#F44336 #E91E63 #9C27B0 #673AB7 #3F51B5 #2196F3 #03A9F4 #00BCD4 #009688 #4CAF50 #8BC34A #CDDC39 #FFEB3B #FFC107 #FF9800 #FF5722 #795548 #9E9E9E #607D8B'.split(
    ' ',
  )

type ColorPickerProps = { colors?: string[]; selectedColor?: string; onSelect?: (color: string) => void }

/**
 * Colours are compared as text, so '#f44336' does not match '#F44336'. Keys are positions, which
 * lets a colour occur twice.
 */
export const ColorPicker = ({ colors = usual, selectedColor = '#F44336', onSelect = () => {} }: ColorPickerProps) => (
  <PickerRow
    items={colors}
    keyOf={(_, index) => index}
    nameOf={color => color}
    isSelected={color => color === selectedColor}
    onSelect={onSelect}
    colorsOf={backgroundColor => ({ backgroundColor })}
  >
    {color => color === selectedColor && <FontGlyph name="check" size={24} color="#fff" />}
  </PickerRow>
)
