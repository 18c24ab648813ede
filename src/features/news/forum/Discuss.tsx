import { useState } from 'react'
import { lazily, type MeanwhileProps } from '@/core/load/lazily'
import { failureTexts } from '@/core/load/result'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { StateView } from '@/kit/states/StateView'
import { IsOverBar } from '@/kit/useInsets'
import type { ScreenProps } from '@/navigation/routes'
import { ForumBar, forumTabs } from './ForumBar'
import type { ForumTab } from './feature'
import { RateScreen } from './RateScreen'
import { TopicScreen } from './TopicScreen'

const Meanwhile = ({ retry }: MeanwhileProps) => (
  <Screen title="Diễn đàn" isWhite>
    {retry ? <StateView failure={{ message: failureTexts.offline }} onRetry={retry} /> : <RowPlaceholders />}
  </Screen>
)
const GroupScreen = lazily(() => import('../groups/GroupScreen'), Meanwhile)

export default function Discuss({ route }: ScreenProps<'Discuss'>) {
  const [chosen, setChosen] = useState<ForumTab>()
  const front = chosen ?? route.params?.type
  if (!front) return <Screen isWhite />
  return (
    <TabPages tabs={forumTabs} value={front} onChange={setChosen} renderBar={bar => <ForumBar {...bar} />} isBarBelow>
      {tab => (
        <IsOverBar value>
          {tab === 'TopicTab' && <TopicScreen isInFront={front === tab} />}
          {tab === 'GroupTab' && <GroupScreen />}
          {tab === 'Rating' && <RateScreen />}
        </IsOverBar>
      )}
    </TabPages>
  )
}
