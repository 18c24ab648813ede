import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { searchASCII } from '@/core/text/foldText'
import { toggled } from '@/core/toggled'
import { useAhead } from '@/core/useAhead'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { ChoiceRow } from '@/kit/fields/ChoiceRow'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { PagedList } from '@/kit/lists/PagedList'
import { SearchBox } from '@/kit/lists/SearchBox'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { Routes, ScreenProps } from '@/navigation/routes'
import { getAvatar } from '@/services/avatars'
import { ECheckListFilter as Kind } from '@/services/tasks/servicePoints/codes'
import { useAppState } from '@/store'
import { choicesOf, findScorers, keyOfEntry } from './choices'
import type { FilterEntry } from './feature'
import { PeriodForm } from './PeriodForm'

/** What one line of a filter is set to. */
export default function FilterContent({ route: { params } }: ScreenProps<'FilterContent'>) {
  return params.type === Kind.period ? <PeriodForm {...params} /> : <Choices {...params} />
}

const searched: number[] = [Kind.templates, Kind.stores, Kind.scorer]

function Choices(params: Routes['FilterContent']) {
  const { type, title, listData, listCheck = [], isMultiple, placeholder, fromRoute, setParams } = params
  const me = useAppState(({ app }) => app.colleague)
  const role = useAppState(({ app }) => app.authVelmora?.userInfo?.role)
  const [query, setQuery] = useState('')
  const [chosen, setChosen, latest] = useAhead(listCheck)
  /** All there is to choose from, whatever is searched. */
  const known = useRef(listData?.length ? listData : undefined)
  const asked = type === Kind.scorer ? query : ''
  const load = useLoad(async () => {
    if (asked) return { data: await findScorers(asked) }
    known.current ??= await choicesOf(params, me, role)
    return { data: known.current }
  }, [asked])
  const shown = asked ? load.value : load.value?.filter(({ name }) => searchASCII(name, query))

  const isChosen = (entry: FilterEntry) => chosen.some(one => keyOfEntry(one) === keyOfEntry(entry))
  const submit = (listFill: FilterEntry[]) => {
    finish()
    setParams?.({ type, listFill, list: known.current })
  }
  const press = (entry: FilterEntry) => {
    if (!isMultiple) return submit([entry])
    setChosen(toggled(latest.current, entry, (one, other) => keyOfEntry(one) === keyOfEntry(other)))
  }
  const isAll = !!shown?.length && shown.every(isChosen)
  /** What a search hides stays as it is. */
  const chooseAll = (all: FilterEntry[]) => {
    const hidden = chosen.filter(one => !all.some(entry => keyOfEntry(entry) === keyOfEntry(one)))
    setChosen(isAll ? hidden : [...hidden, ...all])
  }
  return (
    <Screen
      title={title}
      isWhite
      right={
        isMultiple &&
        type === Kind.templates &&
        !!shown?.length && (
          <Pressable
            role="checkbox"
            aria-checked={isAll}
            aria-label="Chọn tất cả"
            onPress={() => chooseAll(shown)}
            style={styles.all}
          >
            {isAll ? <Svg_v2.check_square /> : <Svg_v2.check_square_none />}
          </Pressable>
        )
      }
      tools={
        searched.includes(type) && (
          <>
            <SearchBox value={query} onSearch={setQuery} placeholder={placeholder || 'Tìm kiếm'} />
            {type === Kind.stores && fromRoute !== 'QualityReport' && (
              <Text
                preset="App/Caption/12 - Regular"
                color={colors.red}
                style={styles.note}
                text="* Lưu ý: danh sách cửa hàng sẽ được giới hạn lại theo bộ lọc khu vực "
              />
            )}
          </>
        )
      }
      footer={isMultiple && <Button text="Xác nhận" disabled={!load.value} onPress={() => submit(latest.current)} />}
    >
      <PagedList
        list={{ ...load, value: shown }}
        keyOf={keyOfEntry}
        emptyText="Danh sách đang trống"
        emptyHint={query ? 'Hãy thử từ khoá khác.' : undefined}
        emptyIcon="search"
        renderItem={entry => (
          <ChoiceRow
            item={{ id: keyOfEntry(entry), name: entry.name || '--' }}
            type={isMultiple ? 'checkbox' : 'radio'}
            isChosen={isChosen(entry)}
            onPress={() => press(entry)}
          >
            {type === Kind.scorer ? (
              <View style={styles.person}>
                <Avatar size={30} fontSize={15} name={entry.name} picture={getAvatar(entry.zeniId, 'small')} />
                <Text preset="App/Body/16 - Regular" style={styles.name} text={entry.name || '--'} />
              </View>
            ) : undefined}
          </ChoiceRow>
        )}
      />
      <AskBeforeLeaving when={chosen.map(keyOfEntry).join() !== listCheck.map(keyOfEntry).join()} />
    </Screen>
  )
}

const styles = StyleSheet.create({
  all: { ...commonStyle.center, width: 48, height: 48 },
  note: { paddingHorizontal: 16, paddingBottom: 8 },
  person: { ...commonStyle.rowCenter, gap: 12 },
  name: { flex: 1 },
})
