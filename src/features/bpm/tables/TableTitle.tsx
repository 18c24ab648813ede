import { Text } from '@/kit/text/Text'
import { colors, dimensions } from '@/kit/tokens'
import { gridWidth } from './GridRows'
import type { Grid } from './gridModel'

const narrow = { maxWidth: '100%' } as const

/** Two lines in a top bar. */
export const TableTitle = ({ title, text }: { title: string; text?: string }) => (
  <>
    <Text role="heading" level={1} preset="App/Heading/H3" numberOfLines={1} style={narrow} text={title} />
    <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} numberOfLines={1} style={narrow} text={text} />
  </>
)

/** A column may end just at the screen's edge, and then nothing else shows that more follow. */
export function GridTitle({ name, grid, count }: { name?: string; grid: Grid; count: number }) {
  const hint = count && gridWidth(grid) > dimensions.windowWidth ? ' · vuốt ngang để xem thêm' : ''
  return <TableTitle title={name || 'Bảng'} text={`${count} dòng${hint}`} />
}
