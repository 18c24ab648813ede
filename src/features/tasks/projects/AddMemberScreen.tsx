import { useState } from 'react'
import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { SerializeParam } from '@/core/text/query'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { goBack } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import type { TaskPerson } from '@/services/tasks/task'
import { MemberRow } from '../common/Items'
import { ListWithSearch } from '../common/ListWithSearch'

type Entry = TaskPerson & { userName?: string }

async function firstColleagues(): Promise<{ data: Entry[] }> {
  const { data } = dataOf(await VelmoraHr.getListColleagueEmp(SerializeParam({ page: 1 })))
  return { data: (data ?? []).slice(0, 10) }
}

/** No screen leads here, and it saves nothing: members are added through `MemberListScreen`. */
export default function AddMemberScreen() {
  const [query, setQuery] = useState('')
  const people = useLoad(firstColleagues, [])
  const shown = people.value?.filter(({ userName, fullName }) => (userName ?? fullName ?? '').includes(query))
  return (
    <Screen title="Thêm thành viên" backIcon="x_close" right={<BarText text="Xong" onPress={goBack} />} isWhite>
      <Text
        preset="App/Caption/12 - Semi Bold"
        color={colors.text.tertiary}
        style={{ paddingHorizontal: 16, paddingVertical: 8 }}
        text="THÀNH VIÊN"
      />
      <ListWithSearch<Entry>
        placeholder="Nhập tên NV, mã NV, SĐT để tìm..."
        searchText={query}
        onSearch={setQuery}
        list={{ ...people, value: shown }}
        keyOf={({ zeniId }) => zeniId}
        emptyIcon="users"
        emptyText="Danh sách trống"
        renderItem={person => <MemberRow person={person} />}
      />
    </Screen>
  )
}
