/*
 * Lists the results of one explanation as folding blocks, or a message when there are none. Each
 * block shows agreement or dispute if the result says so, then the result, then `AskedAgain` if it
 * was rejected.
 */
import { Screen } from '@/kit/page/Screen'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import type { ScreenProps } from '@/navigation/routes'
import { FoldingBlock } from '@/record/page/Block'
import { AskedAgain } from './AskedAgain'
import { ResultView } from './ResultView'

/** All that a department has said about an incident or an order, the newest first. */
export default function RMExplainOther({ route: { params } }: ScreenProps<'RMExplainOther'>) {
  const { departmentName, explanation } = params
  const results = explanation.results ?? []
  // Blocks are numbered before `reverse`, so with three results the top one reads "lần 3", and
  // `place` stays a fitting key when later results are appended. `reverse` turns only the array
  // that `map` made, not the route's own.
  return (
    <Screen title="Các giải trình khác" scrolls isWhite={!results.length}>
      {results
        .map((result, place) => (
          <FoldingBlock key={place} foldTime={300} title={`Giải trình lần ${place + 1}`} text={departmentName}>
            {typeof result.isConfirmResponsibility === 'boolean' && (
              <Text
                preset="App/Body/14 - Semi Bold"
                text={result.isConfirmResponsibility ? 'Đồng ý lỗi' : 'Không đồng ý lỗi'}
              />
            )}
            <ResultView result={result} />
            {result.isReject && <AskedAgain rejected={result} withFiles />}
          </FoldingBlock>
        ))
        .reverse()}
      {!results.length && <StateView title="Hiện chưa có thông tin giải trình." />}
    </Screen>
  )
}
