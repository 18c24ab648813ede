import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { onPersonChange } from '@/core/forget'
import { useLoad } from '@/core/load/useLoad'
import { searchASCII } from '@/core/text/foldText'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { NoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { RadioCard } from '@/kit/fields/RadioCard'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { SearchBox } from '@/kit/lists/SearchBox'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import { openPlace } from '@/navigation/openPlace'
import { VelmoraHr } from '@/services/hr'
import { EAudience } from '@/services/ic/poll'
import { boundActions, store, useAppState } from '@/store'
import { ColleagueRow } from './ColleagueRow'
import { useDepartmentName, usePollDraft } from './pollDraft'

// They outlive an abandoned form, but not a switch to another company.
let person = 0
onPersonChange(() => {
  person++
  boundActions.addSearchEmployee([])
})

/** Also before they are drawn: a busy phone tells of several taps in one go. */
const latest = () => store.getState().app.searchEmployee

/** Who may vote in a new poll. */
export default function VotedParticipant() {
  const draft = usePollDraft()
  const [typeBefore] = useState(draft.participants?.type ?? EAudience.department)
  const [type, setType] = useState(typeBefore)
  const position = useAppState(state => state.app.colleague?.mainPosition)
  const departmentName = useDepartmentName()
  const invited = useAppState(state => state.app.searchEmployee)
  // The picker writes into the store. Leaving without "Lưu" puts back the list that the form counts.
  const saved = useRef(invited)
  useEffect(() => {
    const own = person
    return () => {
      if (person === own) boundActions.addSearchEmployee(saved.current)
    }
  }, [])
  const [query, setQuery] = useState('')
  const found = invited.filter(({ userId, fullName }) => searchASCII([userId, fullName].join(' '), query))

  const above = useLoad(async () => VelmoraHr.getDepartmantParentId(position?.departmentId ?? ''), [])
  const departmentId = above.value?.[0]?.id ?? position?.departmentId

  const isChoosing = type === EAudience.chosen
  const save = () => {
    saved.current = latest()
    const participantZeniIds = isChoosing ? saved.current.map(({ zeniId }) => zeniId) : []
    boundActions.ic.addBodyVoted({ ...draft, participants: { ...draft.participants, type, participantZeniIds } })
    finish()
  }
  return (
    <Screen
      title="Người tham gia"
      scrolls
      footer={<Button text="Lưu" disabled={isChoosing && !invited.length} onPress={save} style={styles.grow} />}
    >
      <RadioCard
        items={[
          {
            id: EAudience.department,
            name: departmentName,
            description: 'Tất cả mọi người trong phòng ban của bạn',
          },
          { id: EAudience.chosen, name: 'Chọn từng người', description: 'Chỉ những người bạn mời' },
        ]}
        chosen={type}
        onChoose={({ id }) => setType(id)}
      />
      {isChoosing && (
        <>
          <View style={styles.head}>
            <Text
              preset="App/Caption/12 - Semi Bold"
              color={colors.text.tertiary}
              style={styles.title}
              text="danh sách người tham gia"
            />
            <Pressable
              onPress={() =>
                openPlace({ route: 'searchEmployee', params: { title: 'Thêm người tham gia', departmentId } })
              }
            >
              <Text preset="App/Body/14 - Semi Bold" color={colors.text.accent} text="+  Thêm" />
            </Pressable>
          </View>
          <View style={styles.card}>
            <SearchBox value={query} onSearch={setQuery} placeholder="Nhập mã NV, tên NV để tìm..." />
            {!!query && <Text color={colors.text.tertiary} style={styles.result} text={`Kết quả cho “${query}”`} />}
            {found.map(colleague => (
              <ColleagueRow key={colleague.zeniId} colleague={colleague}>
                <NoSecondTap />
                <Pressable
                  aria-label={`Bỏ ${colleague.fullName}`}
                  onPress={() => boundActions.addSearchEmployee(latest().filter(one => one !== colleague))}
                >
                  {Svg_v2.icon_voted_close()}
                </Pressable>
              </ColleagueRow>
            ))}
            {!found.length && (
              <StateView
                icon="users"
                title="Không tìm thấy kết quả nào"
                text={query ? 'Thử tìm tên khác' : 'Chạm “Thêm” để mời đồng nghiệp'}
              />
            )}
          </View>
        </>
      )}
      <AskBeforeLeaving when={type !== typeBefore || invited !== saved.current} />
    </Screen>
  )
}

const styles = StyleSheet.create({
  grow: { flex: 1 },
  card: {
    marginHorizontal: 16,
    borderRadius: borderRadius.card,
    overflow: 'hidden',
    backgroundColor: colors.background.primary,
  },
  head: { ...commonStyle.flexRowCenterBetween, marginTop: 24, marginBottom: 8, marginHorizontal: 16 },
  title: { textTransform: 'uppercase' },
  result: { paddingHorizontal: 16, paddingVertical: 4 },
})
