import { useCallback, useState } from 'react'
import { StyleSheet } from 'react-native'
import { usePagedList } from '@/core/load/usePagedList'
import { Button } from '@/kit/buttons/Button'
import { CornerButton, cornerSpace } from '@/kit/buttons/CornerButton'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { PagedList } from '@/kit/lists/PagedList'
import { SearchBox } from '@/kit/lists/SearchBox'
import { open } from '@/navigation/navigate'
import type { Id } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import type { ForumGroup } from '@/services/ic/group'
import { actions, boundActions } from '@/store'
import { useSignal } from '@/store/useSignal'
import type { ChangeData } from '../shared/routes'
import { TopicRow, withReport } from '../shared/TopicRow'
import { canCreateTopic } from './rights'

/** The topics are asked for beside the group, which may come after them. */
export function ListTopic({ groupId, group }: { groupId: Id; group?: ForumGroup }) {
  const [query, setQuery] = useState('')
  const list = usePagedList(page => VelmoraIc.GetListThread(groupId, 'list_all', page, query), [groupId, query])
  useSignal(actions.discuss.loadTopicList, list.update)
  const checkDelete = useCallback<ChangeData>(
    (topic, action) => {
      list.setRows(topics => withReport(topics, topic, action))
      // The group counts its topics.
      if (action === 'delete') boundActions.discuss.loadDetailGroup(true)
    },
    [list.setRows],
  )
  const write = group && canCreateTopic(group) && (() => open('CreateThread', { data: group }))
  return (
    <>
      <SearchBox value={query} onSearch={setQuery} placeholder="Tìm chủ đề" />
      <PagedList
        list={list}
        firstCount={8}
        endSpace={cornerSpace}
        renderItem={item => <TopicRow isInGroup item={item} changeData={checkDelete} />}
        emptyIcon="message_text_square"
        emptyText={query ? 'Không tìm thấy kết quả' : 'Hiện chưa có chủ đề nào'}
        emptyAction={write && !query && <Button text="+ Thêm chủ đề mới" onPress={write} style={styles.first} />}
      />
      {write && list.rows.length > 0 && (
        <CornerButton label="Thêm chủ đề mới" onPress={write}>
          <SvgCP.icon_AddThread />
        </CornerButton>
      )}
    </>
  )
}

const styles = StyleSheet.create({ first: { width: '90%' } })
