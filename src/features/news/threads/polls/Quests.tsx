import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { dataIfAny } from '@/core/load/result'
import type { Id } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import type { ThreadQuest } from '@/services/ic/threadPoll'
import { QuestItem } from './QuestItem'

/** The cards of questions in a thread. */
export function Quests({ data, threadId }: { data: ThreadQuest[] | null | undefined; threadId: Id }) {
  const [list, setList] = useState(data)
  useEffect(() => setList(data), [data])
  const turn = useRef(0)
  async function loadData() {
    const mine = ++turn.current
    const thread = await dataIfAny(VelmoraIc.getThreadDetail(threadId))
    if (thread && mine === turn.current) setList(thread.questions)
    return !!thread
  }
  if (!list?.length) return null
  return (
    <View style={{ gap: 8 }}>
      {list.map(questItem => (
        <QuestItem key={questItem.id} questItem={questItem} threadId={threadId} loadData={loadData} />
      ))}
    </View>
  )
}
