import { Text } from '@/kit/text/Text'

/** A name within a question. */
export const Bold = ({ text }: { text?: string }) => <Text preset="App/Body/14 - Semi Bold" text={text} />
