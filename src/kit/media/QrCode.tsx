import { memo } from 'react'
import Svg, { G, Path, Rect } from 'react-native-svg'
import { encode, QrCodeDataType } from 'uqr'
import { colors } from '../tokens'

const [unit, margin] = [6, 10]

type QrCodeProps = { text: string; color?: string }

/** A code of round dots on no ground of its own: `<QrCode text={link} />`. A longer text makes it larger. */
export const QrCode = memo(function QrCode({ text, color = colors.text.primary }: QrCodeProps) {
  const { data, types, size } = encode(text, { ecc: 'M', border: 0 })
  // One path draws faster than some hundred shapes.
  const dots = data.flatMap((row, y) =>
    row.map((isSet, x) =>
      isSet && types[y]![x] !== QrCodeDataType.Position
        ? `M${x * unit} ${y * unit + 3}a3 3 0 1 0 6 0a3 3 0 1 0-6 0`
        : '',
    ),
  )
  const far = (size - 7) * unit
  const side = size * unit + 2 * margin
  return (
    <Svg width={side} height={side} viewBox={`${-margin} ${-margin} ${side} ${side}`} role="img" aria-label="Mã QR">
      <Path d={dots.join('')} fill={color} />
      {['0 0', `${far} 0`, `0 ${far}`].map(corner => (
        <G key={corner} transform={`translate(${corner})`}>
          <Rect x={3} y={3} width={36} height={36} rx={13} fill="none" stroke={color} strokeWidth={unit} />
          <Rect x={13.35} y={13.35} width={15.3} height={15.3} rx={7.65} fill={color} />
        </G>
      ))}
    </Svg>
  )
})
