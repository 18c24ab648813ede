import type { ReactNode } from 'react'
import type { Load } from '@/core/load/useLoad'
import { RowPlaceholders } from '../lists/RowPlaceholders'
import { SectionMessage } from '../page/SectionMessage'
import { GuardEach } from './PartGuard'
import { StateView } from './StateView'

type LoadViewProps<Value> = {
  load: Load<Value>
  /** Grey shapes that look more like what will come. */
  waiting?: ReactNode
  children: (value: Value) => ReactNode
}

/**
 * Draws what `useLoad` brings, and before that what is on its way or why it didn't come:
 * `<LoadView load={leave}>{leave => <Text>{leave.reason}</Text>}</LoadView>`.
 */
export function LoadView<Value>({ load, waiting = <RowPlaceholders />, children }: LoadViewProps<Value>) {
  const { value, failure, reload } = load
  if (value === undefined) return failure ? <StateView failure={failure} onRetry={reload} /> : waiting
  return (
    <>
      {failure && (
        <SectionMessage
          leftIcon="alert_triangle"
          info={failure.message}
          actions={[{ text: 'Thử lại', size: '32', onPress: reload }]}
          containerStyle={{ alignSelf: 'center', marginBottom: 12 }}
        />
      )}
      <GuardEach>{children(value)}</GuardEach>
    </>
  )
}
