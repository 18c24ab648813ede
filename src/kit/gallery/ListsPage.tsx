import { useState } from 'react'
import { View } from 'react-native'
import { usePagedList } from '@/core/load/usePagedList'
import { searchASCII } from '@/core/text/foldText'
import { toggled } from '@/core/toggled'
import { Button } from '../buttons/Button'
import { CornerButton, cornerSpace } from '../buttons/CornerButton'
import { ChoiceMark } from '../fields/ChoiceMark'
import { Icon } from '../icons/Icon'
import { Chip } from '../labels/Chip'
import { PagedList } from '../lists/PagedList'
import { Row } from '../lists/Row'
import { SearchBox } from '../lists/SearchBox'
import { SearchHeader } from '../lists/SearchHeader'
import { Screen } from '../page/Screen'
import { BarButton } from '../page/TopBar'
import { TopTabs } from '../page/TopTabs'
import { Avatar } from '../people/Avatar'
import { colors } from '../tokens'
import { people, samplePicture } from './people'

const reasons = ['Đưa con đi khám sức khoẻ', 'Về quê dự đám cưới em gái', 'Làm thủ tục ở ngân hàng']
const leaves = Array.from({ length: 48 }, (_, index) => ({
  id: index,
  name: people[index % 5]!.name,
  reason: reasons[index % 3]!,
}))

const tabs = [
  { key: 'waiting', title: 'Chưa duyệt', count: 48 },
  { key: 'empty', title: 'Đã duyệt', count: 0 },
  { key: 'failed', title: 'Từ chối' },
  { key: 'loading', title: 'Chờ quản lý cấp trên', count: 3 },
] as const
type Tab = (typeof tabs)[number]['key']

const wait = (milliseconds: number) => new Promise(done => setTimeout(done, milliseconds))

async function ask(tab: Tab, query: string, page: number) {
  await wait(tab === 'loading' ? 2 ** 30 : 300)
  if (tab === 'failed') return { error: true, message: '' } as const
  const found = tab === 'waiting' ? leaves.filter(({ name }) => searchASCII(name, query)) : []
  return { data: { data: found.slice((page - 1) * 20, page * 20), totalCount: found.length } }
}

/** A page where people decide on records. */
export default function ListsPage() {
  const [query, setQuery] = useState('')
  const [isSearching, setIsSearching] = useState(false)
  const [tab, setTab] = useState<Tab>('waiting')
  const [chosen, setChosen] = useState([0, 1])
  const list = usePagedList(page => ask(tab, query, page), [tab, query])
  const toggle = (id: number) => setChosen(old => toggled(old, id))
  return (
    <Screen
      title="Duyệt nghỉ phép"
      right={<BarButton icon="search" aria-label="Tìm trên thanh tiêu đề" onPress={() => setIsSearching(true)} />}
      bar={
        isSearching ? (
          <SearchHeader value={query} onSearch={setQuery} onCancel={() => setIsSearching(false)} />
        ) : undefined
      }
      tools={
        <>
          {!isSearching && <SearchBox value={query} onSearch={setQuery} placeholder="Tìm theo tên nhân viên" />}
          <TopTabs tabs={tabs} value={tab} onChange={setTab} />
        </>
      }
      footer={
        !!chosen.length && (
          <>
            <Button text="Từ chối" hierarchy="secondary-gray" onPress={() => setChosen([])} />
            <Button text={`Duyệt ${chosen.length} phiếu`} onPress={() => setChosen([])} style={{ flex: 1 }} />
          </>
        )
      }
    >
      <PagedList
        list={list}
        header={
          <View style={{ flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingBottom: 12 }}>
            <Chip state="active" text="Tháng 6/2026" iconSuffix="x_close" onPress={() => {}} />
          </View>
        }
        endSpace={chosen.length ? 0 : cornerSpace}
        emptyText="Không có phiếu chờ duyệt"
        emptyHint="Phiếu mới của nhân viên sẽ hiện ở đây."
        renderItem={({ id, name, reason }) => (
          <Row
            isCard
            isChosen={chosen.includes(id)}
            left={<Avatar picture={samplePicture} name={name} />}
            title={name}
            text="18/06 – 19/06 · Phép năm, 2 ngày"
            note={reason}
            role="checkbox"
            aria-checked={chosen.includes(id)}
            onPress={() => toggle(id)}
          >
            <ChoiceMark type="checkbox" isOn={chosen.includes(id)} />
          </Row>
        )}
      />
      {!chosen.length && (
        <CornerButton label="Chọn tất cả" onPress={() => setChosen(list.rows.map(({ id }) => id))}>
          <View style={{ padding: 16, borderRadius: 28, backgroundColor: colors.blue }}>
            <Icon name="check" size={24} color={colors.baseWhite} />
          </View>
        </CornerButton>
      )}
    </Screen>
  )
}
