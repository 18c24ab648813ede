import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'

const narrow = { maxWidth: '100%' } as const

/** Two lines in a top bar. */
export const TableTitle = ({ title, text }: { title: string; text?: string }) => (
  <>
    <Text role="heading" level={1} preset="App/Heading/H3" numberOfLines={1} style={narrow} text={title} />
    <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} numberOfLines={1} style={narrow} text={text} />
  </>
)
