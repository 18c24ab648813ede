import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'

export const Muted = ({ text }: { text: string }) => <Text color={colors.text.tertiary} text={text} />
