import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useKeyboard } from '@/core/device/screen/useKeyboard'
import { isSameId } from '@/core/isSameId'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { toggled } from '@/core/toggled'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { Row } from '@/kit/lists/Row'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Avatar } from '@/kit/people/Avatar'
import { PeopleSearch } from '@/kit/people/PeopleSearch'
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

/** `reason`: why somebody can't be added. */
type Found = GroupMemberEntry & { reason?: string }

export default function AddEmployList({ route }: ScreenProps<'AddEmployList'>) {
  const { data, listMember = [], onChoose } = route.params
  const ownId = useAppState(state => state.app.colleague?.zeniId)
  const [listEmploy, setListEmploy] = useState(listMember)
  // A phone's keyboard leaves room for hardly more than what is found, which shows who is chosen too.
  const { keyboardShown } = useKeyboard()
  const hasRoom = (query: string) => !query || !keyboardShown

  async function ask(_: number, query: string) {
    if (!query) return { data: { data: [] } }
    const finding = loadData(query)
    const [found, members] = await Promise.all([finding, data ? membersNamed(data.id, query, finding) : []])
    const reasonAgainst = (entry: GroupMemberEntry) => {
      if (!isEmployee(entry)) return undefined
      if (!entry.zeniId) return 'Chưa có tài khoản'
      return members.some(id => isSameId(id, entry.zeniId)) ? 'Đã là thành viên' : undefined
    }
    const rows: Found[] = found.data.map(entry => ({ ...entry, reason: reasonAgainst(entry) }))
    return { data: { data: rows, totalCount: rows.length } }
  }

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
    <PeopleSearch<Found>
      title="Thêm thành viên"
      placeholder="Tìm kiếm theo tên, phòng ban, chức danh"
      autoFocus
      ask={ask}
      keyOf={keyOf}
      chosen={listEmploy}
      onPress={addListEmploy}
      emptyText={query =>
        query ? 'Không tìm thấy kết quả' : 'Tìm đồng nghiệp, hoặc một phòng ban hay chức danh để thêm tất cả cùng lúc'
      }
      tools={query => (
        <View style={styles.chosen}>
          <View style={styles.caption}>
            <Text style={styles.note} text={listEmploy.length ? `Thành viên (${listEmploy.length})` : 'Thành viên'} />
            {addAllOf.isBusy && <ActivityIndicator aria-label="Đang thêm" size="small" color={colors.blue} />}
          </View>
          {hasRoom(query) && <MemberChips members={listEmploy} onChange={setListEmploy} />}
        </View>
      )}
      header={query =>
        hasRoom(query) && (
          <Text
            style={[styles.note, styles.hint]}
            text="* Hệ thống sẽ thêm các thành viên thuộc đối tượng được chọn ở thời điểm tạo nhóm"
          />
        )
      }
      footer={
        <>
          <Button
            text="Lưu"
            disabled={addAllOf.isBusy || (!!data && !listEmploy.length)}
            isLoading={addUser.isBusy}
            onPress={save}
          />
          <AskBeforeLeaving when={listEmploy.map(keyOf).join() !== listMember.map(keyOf).join()} />
        </>
      }
      renderRow={(entry, isChosen, press) => (
        <Row
          {...(!entry.reason && {
            ...(isEmployee(entry) && { role: 'checkbox', 'aria-checked': isChosen }),
            onPress: press,
          })}
          left={<EntryPicture entry={entry} />}
          title={shownName(entry, ownId)}
          text={entry.reason || entry.code || entry.subName}
        >
          {!entry.reason && <Icon name="check" size={25} color={isChosen ? colors.blue : colors.baseWhite} />}
        </Row>
      )}
    />
  )
}

function EntryPicture({ entry }: { entry: GroupMemberEntry }) {
  const { typeIC, zeniId, fullName } = entry
  if (isEmployee(entry))
    return <Avatar size={30} fontSize={12} name={fullName} picture={zeniId ? getAvatarDefault(zeniId) : undefined} />
  return typeIC === TypeIC.department ? <SvgCP.icon_Depart /> : <SvgCP.icon_Jobtile />
}

const styles = StyleSheet.create({
  chosen: { marginHorizontal: 16, gap: 4 },
  caption: { ...commonStyle.rowCenter, gap: 8, minHeight: 24 },
  note: { ...commonStyle.caption_12_Regular, color: colors.text.tertiary },
  hint: { marginHorizontal: 16, marginBottom: 8 },
})
