import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { dataOf } from '@/core/load/result'
import { usePagedList } from '@/core/load/usePagedList'
import { searchASCII } from '@/core/text/foldText'
import { dayjs } from '@/core/time/day'
import { formatLocalTime } from '@/core/time/formatTime'
import { choosable } from '@/kit/fields/ChoiceRow'
import { PickField } from '@/kit/fields/PickField'
import { Icon } from '@/kit/icons/Icon'
import { PagedList } from '@/kit/lists/PagedList'
import { Row } from '@/kit/lists/Row'
import { SearchBox } from '@/kit/lists/SearchBox'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { Routes, ScreenProps } from '@/navigation/routes'
import { getAvatarDefault } from '@/services/avatars'
import { VelmoraHr } from '@/services/hr'
import { EContentFilterIssue as Kind } from '@/services/tasks/servicePoints/codes'
import type { Choice } from '../shared/filters'
import { ServicePointDatePicker } from '../shared/ServicePointDatePicker'

const people: number[] = [Kind.USERS, Kind.CREATOR, Kind.RESULT_APPROVED]

/** One line of the filter: a choice, a person or a period. */
export default function FillterIssueItem({ route: { params } }: ScreenProps<'FilterIssueItem'>) {
  return params.type === Kind.DATE_TIME ? <PeriodChoice {...params} /> : <ListChoice {...params} />
}

type PickProps = Routes['FilterIssueItem']

function ListChoice({ title, type, listData = [], listValue = [], setParams }: PickProps) {
  const isOfPeople = people.includes(type)
  const [query, setQuery] = useState('')
  const list = usePagedList<Choice>(
    async page => {
      if (!isOfPeople) return { data: { data: listData.filter(({ name }) => searchASCII(name, query)) } }
      const { data, totalCount } = dataOf(await VelmoraHr.getListContact(page, 1, query, '', ''))
      return {
        data: { data: data.map(({ zeniId = '', fullName = '' }) => ({ id: zeniId, name: fullName })), totalCount },
      }
    },
    [query],
  )
  const choose = (choice: Choice) => {
    finish()
    setParams?.(choice, type)
  }
  return (
    <Screen
      title={title}
      isWhite
      tools={
        (isOfPeople || type === Kind.DEPARTMENT_STORE) && (
          <SearchBox value={query} onSearch={setQuery} placeholder="Tìm kiếm" />
        )
      }
    >
      <PagedList
        list={{ ...list, rows: choosable(list.rows) }}
        isFlush
        emptyText="Danh sách đang trống"
        emptyIcon="search"
        header={
          type === Kind.DEPARTMENT_ZONE && (
            <Text
              preset="App/Caption/12 - Regular"
              color={colors.text.negative}
              style={styles.note}
              text="* Lưu ý: danh sách cửa hàng sẽ được giới hạn lại theo bộ lọc khu vực "
            />
          )
        }
        renderItem={item => {
          const isChosen = listValue.some(({ id }) => isSameId(id, item.id))
          return (
            <Row
              role="radio"
              aria-checked={isChosen}
              left={isOfPeople && <Avatar size={30} name={item.name} picture={getAvatarDefault(item.id)} />}
              title={<Text preset="App/Body/16 - Regular" text={item.name || '--'} />}
              onPress={() => choose(item)}
            >
              {isChosen && <Icon name="check" size={20} color={colors.blue} />}
            </Row>
          )
        }}
      />
    </Screen>
  )
}

const ends = { fromDate: 'Từ ngày', toDate: 'Đến ngày' } as const

function PeriodChoice({ title, type, dataTime, setParams }: PickProps) {
  const [period, setPeriod] = useState(dataTime?.fromDate && dataTime.toDate ? dataTime : {})
  const [picking, setPicking] = useState<keyof typeof ends>()
  const box = (end: keyof typeof ends) => (
    <PickField
      label={ends[end]}
      placeholder="Chọn ngày"
      icon="calendar"
      position={end === 'fromDate' ? 'first' : 'last'}
      text={formatLocalTime(period[end], 'DD/MM/YYYY', true)}
      onPress={() => setPicking(end)}
    />
  )
  const take = (day: string) => {
    // The whole of both days counts.
    const moment = picking === 'fromDate' ? dayjs(day).startOf('day') : dayjs(day).endOf('day')
    setPeriod({ ...period, [picking!]: moment.toISOString() })
    setPicking(undefined)
  }
  const submit = () => {
    finish()
    setParams?.(period, type)
  }
  return (
    <Screen title={title} right={<BarText isLast text="Xong" disabled={!period.fromDate} onPress={submit} />}>
      <View style={styles.days}>
        {box('fromDate')}
        {box('toDate')}
      </View>
      <ServicePointDatePicker
        title={ends[picking ?? 'fromDate']}
        isVisible={!!picking}
        value={picking && period[picking]}
        validate={take}
        close={() => setPicking(undefined)}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  note: { paddingHorizontal: 16, paddingVertical: 12 },
  days: { padding: 16, paddingTop: 12 },
})
