import { Sheet, type SheetProps } from '@/kit/sheets/Sheet'
import { useInsets } from '@/kit/useInsets'

/** The sheet under the older ones: `height` is what can be seen above the phone's own bar. */
export function SwipeSheet({ height = 0, style, ...rest }: SheetProps) {
  const { bottom } = useInsets()
  return (
    <Sheet
      shadeColor="#02133799"
      {...rest}
      height={height + bottom}
      style={[{ borderTopLeftRadius: 20, borderTopRightRadius: 20 }, style]}
    />
  )
}
