import { type ReactElement, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { usePagedList } from '@/core/load/usePagedList'
import { searchASCII } from '@/core/text/foldText'
import { SerializeParam } from '@/core/text/query'
import { toggled } from '@/core/toggled'
import { useAhead } from '@/core/useAhead'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { type Choice, ChoiceRow } from '@/kit/fields/ChoiceRow'
import { PagedList } from '@/kit/lists/PagedList'
import { SearchBox } from '@/kit/lists/SearchBox'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { departmentStaffOperations } from '@/services/hr/departmentStaff'
import { orSay } from './refusal'

const isSame = (one: Choice, other: Choice) => isSameId(one.id, other.id)

/** Several followers, employees or departments. Only "Xong" hands them back. */
export default function ModalScreen({ route }: ScreenProps<'ModalDataEmpScreen' | 'ModalChildrenFilter'>) {
  const { newTitle, type, dataChosen, departmentId, onChoose } = route.params
  const [chosen, setChosen, latest] = useAhead(dataChosen)
  const [query, setQuery] = useState('')
  useNoSecondTap(query)
  const isChanged = String(chosen.map(({ id }) => id)) !== String(dataChosen.map(({ id }) => id))
  const isChosen = (entry: Choice) => chosen.some(one => isSame(one, entry))
  function handleChooseInfo(entry: Choice) {
    setChosen(toggled(latest.current, entry, isSame))
    if (type !== 'followers') return
    Keyboard.dismiss()
    setQuery('')
  }
  function done() {
    onChoose?.([...latest.current])
    finish()
  }
  const row = (entry: Choice) => (
    <ChoiceRow item={entry} type="checkbox" isChosen={isChosen(entry)} onPress={() => handleChooseInfo(entry)} />
  )
  const placeholder =
    type === 'followers' ? 'Nhập mã, tên nhân viên để tìm' : `Nhập tên ${newTitle.toLowerCase()} để tìm`
  return (
    <Screen
      title={newTitle}
      backIcon="x_close"
      isWhite
      right={<BarText text="Xong" onPress={done} />}
      tools={
        <>
          <SearchBox
            value={query}
            onSearch={setQuery}
            onClear={Keyboard.dismiss}
            pause={300}
            placeholder={placeholder}
          />
          <View style={styles.chosen}>
            <Text
              color={colors.text.secondary}
              numberOfLines={2}
              style={styles.names}
              text={
                chosen.length ? `Đã chọn ${chosen.length}: ${chosen.map(({ name }) => name).join(', ')}` : 'Chưa chọn'
              }
            />
            {chosen.length > 0 && <BarText text="Bỏ chọn" onPress={() => setChosen([])} />}
          </View>
        </>
      }
    >
      {type === 'departmentId' ? (
        <DepartmentList query={query} row={row} />
      ) : (
        <DepartmentContent query={query} row={row} departmentId={departmentId} />
      )}
      <AskBeforeLeaving when={isChanged} />
    </Screen>
  )
}

type ListProps = { query: string; row: (entry: Choice) => ReactElement }
const notFound = { emptyText: 'Không tìm thấy dữ liệu', emptyIcon: 'search' } as const

function DepartmentList({ query, row }: ListProps) {
  const all = useLoad(
    () => orSay(departmentStaffOperations.getMeListDepartments(), 'Có lỗi xảy ra. Vui lòng thử lại!'),
    [],
  )
  const value = all.value?.filter(({ name }) => searchASCII(name, query))
  return <PagedList<Choice> list={{ ...all, value }} {...notFound} renderItem={row} />
}

function DepartmentContent({ query, row, departmentId }: ListProps & { departmentId?: string | null }) {
  const list = usePagedList<Choice>(
    async page => {
      const found = dataOf(await VelmoraHr.getListColleagueEmp(SerializeParam({ page, query, departmentId })))
      const data = found.data?.map(({ id, fullName, userId, jobtitleName }) => ({
        id,
        name: fullName,
        description: [userId, jobtitleName].filter(Boolean).join(' · '),
      }))
      return { data: { ...found, data } }
    },
    [query, departmentId],
  )
  return <PagedList list={list} {...notFound} renderItem={row} />
}

const styles = StyleSheet.create({
  chosen: { ...commonStyle.rowCenter, minHeight: 48, paddingLeft: 16, paddingRight: 4 },
  names: { flex: 1 },
})
