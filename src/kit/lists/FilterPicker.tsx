import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { usePagedList } from '@/core/load/usePagedList'
import { ToastShow } from '@/core/messages/toast'
import { searchASCII } from '@/core/text/foldText'
import { dayjs } from '@/core/time/day'
import { dayText } from '@/core/time/formatTime'
import { toggled } from '@/core/toggled'
import { useAhead } from '@/core/useAhead'
import { goBack } from '@/navigation/navigate'
import { Pressable } from '../buttons/Pressable'
import { DateField } from '../dates/DateField'
import { choosable } from '../fields/ChoiceRow'
import { FormField } from '../fields/FormField'
import { Icon } from '../icons/Icon'
import { BarText } from '../page/BarText'
import { Screen } from '../page/Screen'
import { Avatar } from '../people/Avatar'
import { StateView } from '../states/StateView'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'
import { type FilterChoice, type FilterLine, type FilterPick, type Period, withDay } from './filterLines'
import { PagedList, withoutRepeats } from './PagedList'
import { SearchBox } from './SearchBox'

type PickerProps<Line> = FilterPick & { line: Line }

/** The page on which one line of a `FilterScreen` is set: `<FilterPicker {...params} line={lineOfCode(lines, params.type)} />`. */
export function FilterPicker({ line, ...pick }: PickerProps<FilterLine | undefined>) {
  if (line?.isPeriod) return <PeriodPicker {...pick} line={line} />
  if (line) return <ValuePicker {...pick} line={line} />
  return (
    <Screen title={pick.title} isWhite>
      <StateView title="Danh sách đang trống" icon="search" />
    </Screen>
  )
}

/** Waits for a change. Taking the last value away is one. */
function Done({ isChanged, onPress }: { isChanged: boolean; onPress: () => void }) {
  const finish = () => {
    onPress()
    goBack()
  }
  return <BarText isLast text="Xong" disabled={!isChanged} onPress={finish} />
}

function PeriodPicker({ line, title, type, dataTime, setParams }: PickerProps<FilterLine>) {
  const [picked, setPicked] = useState<Period>()
  const period = picked ?? dataTime ?? {}
  const lacksStart = line.needsStart && !period.from && !!period.to
  const field = (end: keyof Period, label: string) => (
    <DateField
      label={label}
      value={period[end]}
      isRequired={line.needsValue}
      onChange={day => {
        const next = withDay(period, end, day, line.fallsBackToToday ? dayjs().format('YYYY-MM-DD') : undefined)
        setPicked(next.period)
        if (next.warning) ToastShow('error', next.warning)
      }}
      renderRow={open => (
        <FormField label={label} position={end === 'from' ? 'first' : 'last'} onPress={open}>
          <View style={commonStyle.rowCenter}>
            <Text
              preset="App/Body/16 - Regular"
              color={period[end] ? undefined : colors.labels.placeholder}
              style={styles.wide}
              text={period[end] ? dayText(period[end]) : 'Chọn ngày'}
            />
            <Icon name="calendar" size={20} color={colors.labels.tertiary} />
          </View>
        </FormField>
      )}
    />
  )
  return (
    <Screen
      title={title}
      right={
        <Done
          isChanged={!lacksStart && (!!picked || !!line.needsValue)}
          onPress={() => setParams?.({ type, listFill: [], list: [], dataTime: period })}
        />
      }
    >
      <View style={styles.days}>
        {field('from', 'Từ ngày')}
        {field('to', 'Đến ngày')}
      </View>
    </Screen>
  )
}

const keyOf = ({ id }: FilterChoice) => String(id)

function ValuePicker(props: PickerProps<Exclude<FilterLine, { isPeriod: true }>>) {
  const { line, title, type, listData, listCheck = [], setParams } = props
  const [marked, setMarked, latest] = useAhead<FilterChoice[] | undefined>(undefined)
  const chosen = marked ?? listCheck
  const [query, setQuery] = useState('')
  const [wasSearched, setWasSearched] = useState(false)
  const loaded = useRef(line.items ?? (listData?.length ? listData : undefined))

  async function choicesOf(page: number) {
    if (line.search) return { data: await line.search(query, page) }
    const isFound = !!query && !!line.find
    if (!isFound) loaded.current ??= await line.load?.()
    const data = isFound
      ? await line.find!(query)
      : // What was ticked in a search stands first, or nobody could untick it.
        withoutRepeats(
          [...[...listCheck, ...chosen].filter(one => !isAmong(loaded.current, one)), ...(loaded.current ?? [])],
          keyOf,
        ).filter(({ name }) => searchASCII(name, query))
    return { data, totalCount: data.length }
  }
  const list = usePagedList<FilterChoice>(async page => ({ data: await choicesOf(page) }), [query])
  const reload = () => {
    // What was made meanwhile comes too.
    if (line.load) loaded.current = undefined
    return list.reload()
  }
  const listsChosen = line.listsChosen && !query && (!!marked || wasSearched)

  const toggle = (item: FilterChoice) => {
    const old = latest.current ?? listCheck
    const next = toggled(old, item, isSame)
    const isTaken = next.length > old.length
    setMarked(!isTaken ? next : line.isSingle ? [item] : (line.settle?.(next) ?? next))
    if (line.listsChosen) setQuery('')
  }
  const search = (text: string) => {
    setQuery(text)
    setWasSearched(true)
  }
  return (
    <Screen
      title={title}
      isWhite
      right={
        <Done
          isChanged={line.needsValue ? chosen.length > 0 : !!marked}
          onPress={() => setParams?.({ type, listFill: latest.current ?? listCheck, list: loaded.current ?? [] })}
        />
      }
      tools={
        !!(line.find || line.search || line.isSearchable) && (
          <SearchBox
            value={query}
            onSearch={search}
            placeholder={line.searchPlaceholder}
            cancelText={line.cancelText}
          />
        )
      }
    >
      <PagedList
        list={
          listsChosen
            ? { value: chosen, isLoading: false, reload: async () => {} }
            : { ...list, reload, rows: line.search ? choosable(list.rows) : list.rows }
        }
        emptyText="Danh sách đang trống"
        emptyIcon="search"
        renderItem={(item, index) => (
          <Pressable
            role="checkbox"
            aria-checked={isAmong(chosen, item)}
            onPress={() => toggle(item)}
            style={styles.row}
          >
            <View style={[styles.content, index > 0 && styles.line]}>
              {line.hasAvatars && <Avatar name={item.name} picture={item.picture} size={30} />}
              <View style={styles.wide}>
                <Text preset="App/Body/16 - Regular" numberOfLines={2} text={item.name || '--'} />
                {!!item.description && (
                  <Text
                    preset="App/Caption/12 - Regular"
                    color={colors.text.tertiary}
                    numberOfLines={2}
                    text={item.description}
                  />
                )}
              </View>
              {isAmong(chosen, item) && <Icon name="check" size={20} color={colors.blue} />}
            </View>
          </Pressable>
        )}
      />
    </Screen>
  )
}

const isSame = (one: FilterChoice, other: FilterChoice) => keyOf(one) === keyOf(other)
const isAmong = (items: FilterChoice[] | undefined, item: FilterChoice) => !!items?.some(one => isSame(one, item))

const styles = StyleSheet.create({
  days: { padding: 16, paddingTop: 12 },
  wide: { flex: 1 },
  row: { paddingLeft: 16 },
  content: { ...commonStyle.rowCenter, gap: 12, minHeight: 52, paddingVertical: 8, paddingRight: 16 },
  line: { borderTopWidth: 1, borderTopColor: colors.separator.opaque },
})
