import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useKeyboard } from '@/core/device/screen/useKeyboard'
import { isSameId } from '@/core/isSameId'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { toggled } from '@/core/toggled'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { PagedList } from '@/kit/lists/PagedList'
import { Row } from '@/kit/lists/Row'
import { SearchBox } from '@/kit/lists/SearchBox'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { getAvatarDefault } from '@/services/avatars'
import { VelmoraIc } from '@/services/ic'
import { boundActions, useAppState } from '@/store'
import { alertFailure } from './alertFailure'
import { MemberChips } from './MemberChips'
import {
  checkList,
  type GroupMemberEntry,
  handleCallAPI,
  isEmployee,
  keyOf,
  loadData,
  membersNamed,
  onceEach,
  shownName,
  TypeIC,
} from './members'

export default function AddEmployList({ route }: ScreenProps<'AddEmployList'>) {
  const { data, listMember = [], onChoose } = route.params
  const ownId = useAppState(state => state.app.colleague?.zeniId)
  const [listEmploy, setListEmploy] = useState(listMember)
  const [query, setQuery] = useState('')
  const results = useLoad(async () => (query ? loadData(query) : { data: [] }), [query])
  const members = useLoad(
    async () => ({ data: data && query ? await membersNamed(data.id, query) : [] }),
    [query],
  ).value
  const reasonAgainst = (entry: GroupMemberEntry) => {
    if (!isEmployee(entry)) return
    if (!entry.zeniId) return 'Chưa có tài khoản'
    return members?.some(id => isSameId(id, entry.zeniId)) ? 'Đã là thành viên' : undefined
  }
  const chosen = new Set(listEmploy.map(keyOf))
  // A phone's keyboard leaves room for hardly more than what is found, which shows who is chosen too.
  const { keyboardShown } = useKeyboard()
  const isTyping = !!query && keyboardShown

  const addAllOf = useAction(
    ({ typeIC, id }: GroupMemberEntry) =>
      handleCallAPI([typeIC === TypeIC.department ? { departmentId: id } : { jobtitleId: id }]),
    ({ people, isWhole }) => {
      setListEmploy(before => onceEach([...before, ...people]))
      if (!isWhole) ToastShow('error', 'Chưa thêm được hết mọi người. Vui lòng chọn lại.')
      else if (!people.length) ToastShow('info', 'Chưa có nhân viên nào thuộc đối tượng này')
    },
  )
  const addListEmploy = (entry: GroupMemberEntry) => {
    if (!isEmployee(entry)) addAllOf(entry)
    else setListEmploy(old => toggled(old, entry, (one, other) => keyOf(one) === keyOf(other)))
  }
  const addUser = useAction(VelmoraIc.addMember, {
    success: 'Đã thêm thành viên vào nhóm',
    onFailed: caught =>
      alertFailure('Thêm thành viên thất bại. Lý do: lỗi hệ thống. \n Ðề xuất: Hãy thử Lưu lại lần nữa.', caught),
    onSaved: () => boundActions.discuss.loadMemberList(true),
    onLost: () => boundActions.discuss.loadMemberList(true),
    onDone: finish,
  })
  const save = () => {
    if (data) return addUser(data.id, checkList(listEmploy))
    onChoose?.(listEmploy)
    finish()
  }

  return (
    <Screen
      title="Thêm thành viên"
      isWhite
      tools={
        <View style={styles.tools}>
          <View style={styles.chosen}>
            <View style={styles.caption}>
              <Text style={styles.note} text={chosen.size ? `Thành viên (${chosen.size})` : 'Thành viên'} />
              {addAllOf.isBusy && <ActivityIndicator aria-label="Đang thêm" size="small" color={colors.blue} />}
            </View>
            {!isTyping && <MemberChips members={listEmploy} onChange={setListEmploy} />}
          </View>
          <SearchBox
            value={query}
            onSearch={setQuery}
            placeholder="Tìm kiếm theo tên, phòng ban, chức danh"
            autoFocus
          />
        </View>
      }
      footer={
        <Button
          text="Lưu"
          disabled={addAllOf.isBusy || (!!data && !chosen.size)}
          isLoading={addUser.isBusy}
          onPress={save}
        />
      }
    >
      <PagedList
        list={results}
        keyOf={keyOf}
        header={
          !isTyping && (
            <Text
              style={[styles.note, styles.hint]}
              text="* Hệ thống sẽ thêm các thành viên thuộc đối tượng được chọn ở thời điểm tạo nhóm"
            />
          )
        }
        emptyIcon="search"
        emptyText={query ? 'Không tìm thấy kết quả' : 'Tìm đồng nghiệp để thêm vào nhóm'}
        emptyHint={query ? undefined : 'Chọn một phòng ban hoặc chức danh để thêm tất cả cùng lúc.'}
        renderItem={entry => {
          const reason = reasonAgainst(entry)
          return reason ? (
            <Row left={<EntryPicture entry={entry} />} title={shownName(entry, ownId)} text={reason} />
          ) : (
            <Row
              {...(isEmployee(entry) && { role: 'checkbox', 'aria-checked': chosen.has(keyOf(entry)) })}
              left={<EntryPicture entry={entry} />}
              title={shownName(entry, ownId)}
              text={entry.code || entry.subName}
              onPress={() => addListEmploy(entry)}
            >
              <Icon name="check" size={25} color={chosen.has(keyOf(entry)) ? colors.blue : colors.baseWhite} />
            </Row>
          )
        }}
      />
      <AskBeforeLeaving when={listEmploy.map(keyOf).join() !== listMember.map(keyOf).join()} />
    </Screen>
  )
}

function EntryPicture({ entry }: { entry: GroupMemberEntry }) {
  const { typeIC, zeniId, fullName } = entry
  if (isEmployee(entry))
    return <Avatar size={30} fontSize={12} name={fullName} picture={zeniId ? getAvatarDefault(zeniId) : undefined} />
  return typeIC === TypeIC.department ? <SvgCP.icon_Depart /> : <SvgCP.icon_Jobtile />
}

const styles = StyleSheet.create({
  tools: { borderBottomWidth: 1, borderBottomColor: colors.blue },
  chosen: { marginHorizontal: 16, gap: 4 },
  caption: { ...commonStyle.rowCenter, gap: 8, minHeight: 24 },
  note: { ...commonStyle.caption_12_Regular, color: colors.text.tertiary },
  hint: { marginHorizontal: 16, marginBottom: 8 },
})
