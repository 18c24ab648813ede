import { type ReactNode, useEffect, useRef, useState } from 'react'
import { FlatList, Keyboard, StyleSheet, View } from 'react-native'
import { useKeyboard } from '@/core/device/screen/useKeyboard'
import { useLoad } from '@/core/load/useLoad'
import { ToastHide, ToastShow } from '@/core/messages/toast'
import { Pressable } from '@/kit/buttons/Pressable'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Screen } from '@/kit/page/Screen'
import { Avatar } from '@/kit/people/Avatar'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { goBack } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { getAvatarByEmployeeId } from '@/services/avatars'
import { VelmoraHr } from '@/services/hr'
import { SvgCP } from '@/widgets/icons/SvgCP'
import { Loading } from '@/widgets/states/Loading'
import type { Follower } from './leaveRecord'

/** The colleagues who follow a leave. Only the arrow hands the list to the form. */
export default function AddUserFollowLeaves({ route: { params } }: ScreenProps<'AddUserFollowLeaves'>) {
  const [chosen, setChosen] = useState(params?.listUserParams ?? [])
  const [query, setQuery] = useState('')
  const search = useLoad(async () => (query ? VelmoraHr.getListFollower(query) : { data: { data: [] } }), [query])
  const results: Follower[] = (search.value?.data ?? []).filter(({ id }) => !chosen.some(one => one.id === id))

  const hasSaid = useRef(false)
  const { keyboardShown } = useKeyboard()
  useEffect(() => {
    if (!keyboardShown || !hasSaid.current) return
    hasSaid.current = false
    ToastHide()
  }, [keyboardShown])
  function say(text: string) {
    hasSaid.current = true
    ToastShow('success', text)
  }

  function pushItemUser(entry: Follower) {
    if (chosen.some(({ userId }) => userId === entry.userId)) return
    setChosen([...chosen, { ...entry, check: true }])
    say('Thêm người theo dõi thành công')
    Keyboard.dismiss()
    setQuery('')
  }
  function deleteItemUser(entry: Follower) {
    setChosen(chosen.filter(({ userId }) => userId !== entry.userId))
    say('Xóa người theo dõi thành công')
  }
  function handBack() {
    params?.onChange?.([...chosen])
    goBack()
  }

  const empty = !query ? (
    <Empty picture={<SvgCP.icon_nodata_follower />} text="Chưa có người theo dõi" />
  ) : search.failure ? (
    <StateView failure={search.failure} onRetry={search.reload} />
  ) : (
    <Empty picture={<SvgCP.no_data />} text={search.isLoading ? 'Đang tìm kiếm' : `Không tìm thấy ${query}`} />
  )
  return (
    <Screen
      title="Người theo dõi"
      isWhite
      onBack={handBack}
      tools={<SearchBox value={query} onSearch={setQuery} placeholder="Nhập tên người theo dõi" />}
    >
      <FlatList
        data={query ? results : chosen}
        keyExtractor={({ id }) => String(id)}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        ListEmptyComponent={empty}
        renderItem={({ item, index }) =>
          query ? (
            <Pressable onPress={() => pushItemUser(item)} style={[styles.row, index > 0 && styles.line]}>
              <Person {...item} />
            </Pressable>
          ) : (
            <View style={[styles.row, index > 0 && styles.line]}>
              <Person {...item} />
              <Pressable aria-label={`Xóa ${item.fullName}`} onPress={() => deleteItemUser(item)}>
                <SvgCP.icon_delete_follower color="#FC625D" width={22} height={22} />
              </Pressable>
            </View>
          )
        }
      />
      {!!query && search.isLoading && <Loading />}
    </Screen>
  )
}

const Person = ({ id, userId, fullName, jobtitleName }: Follower) => (
  <>
    <Avatar name={fullName} picture={getAvatarByEmployeeId(id)} />
    <View style={styles.texts}>
      <Text preset="App/Body/16 - Regular" color={colors.text.accent} text={fullName} />
      <Text color={colors.text.secondary}>
        {userId}
        {!!jobtitleName && ' - '}
        <Text color={colors.text.secondary} style={styles.title} text={jobtitleName} />
      </Text>
    </View>
  </>
)

const Empty = ({ picture, text }: { picture: ReactNode; text: string }) => (
  <View style={styles.empty}>
    {picture}
    <Text style={styles.emptyText} text={text} />
  </View>
)

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 12, marginHorizontal: 16, paddingVertical: 10 },
  line: { borderTopWidth: 1, borderTopColor: colors.separator.opaque },
  texts: { flex: 1 },
  title: { fontWeight: '500' },
  empty: { alignItems: 'center', gap: 20, paddingTop: 64, paddingHorizontal: 24 },
  emptyText: { fontWeight: '600', textAlign: 'center' },
})
