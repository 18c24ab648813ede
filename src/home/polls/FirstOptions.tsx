import type { ReactNode } from 'react'
import { Button } from '../../kit/Button'
import type { HomePollOption } from '../../services/ic/poll'
import { firstOptions } from './pollRules'
import type { PollState } from './usePoll'

type FirstOptionsProps = { state: PollState; children: (option: HomePollOption, index: number) => ReactNode }

/** The options of a poll; of a long one the first, until the reader asks for all. */
export function FirstOptions({ state: { poll, isWhole, showWhole }, children }: FirstOptionsProps) {
  if (isWhole) return poll.items.map(children)
  return (
    <>
      {poll.items.slice(0, firstOptions).map(children)}
      <Button
        text={`Xem thêm ${poll.items.length - firstOptions} lựa chọn`}
        hierarchy="tertiary-color"
        size="40"
        onPress={showWhole}
      />
    </>
  )
}
