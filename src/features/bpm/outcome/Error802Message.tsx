import { Text } from '@/kit/text/Text'
import type { Error802Report } from './error802'

export const Error802Message = ({ report }: { report: Error802Report }) =>
  report.lines.map((pieces, line) => (
    <Text key={line}>
      {pieces.map(({ text, isBold }, place) => (
        <Text key={place} preset={isBold ? 'App/Body/14 - Semi Bold' : undefined} text={text} />
      ))}
    </Text>
  ))
