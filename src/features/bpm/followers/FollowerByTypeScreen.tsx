import { useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { type Load, useLoad } from '@/core/load/useLoad'
import { type PagedRows, usePagedList } from '@/core/load/usePagedList'
import { ToastShow } from '@/core/messages/toast'
import { searchASCII } from '@/core/text/foldText'
import { Button } from '@/kit/buttons/Button'
import { SearchBox } from '@/kit/lists/SearchBox'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { BarText } from '@/kit/page/BarText'
import { EndSpace } from '@/kit/page/EndSpace'
import { Screen } from '@/kit/page/Screen'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { Routes, ScreenProps } from '@/navigation/routes'
import { ESearchEntityType } from '@/services/tavro/enums'
import type { FollowerEntity } from '@/services/tavro/form'
import { CardProfileTavro } from '../common/CardProfileTavro'
import { PickList, withoutThose } from '../common/PickList'
import { rowStyles } from '../controls/sheets/SheetFrame'
import { Everybody, lookOfKind, RemoveButton } from './KindRow'
import { getAllEmployee, getDataEntities, type Offer } from './offers'
import { duplicatesText, idOfFollower, isSameFollower } from './rules'
import { useAddFollowers, useFollowers, useRemoveFollower } from './useFollowers'

type Kind = Routes['FollowerByTypeScreen']
type Searched = Kind & { query: string; onSearch: (text: string) => void }

/** The followers of one kind, or those who could be added as such. */
export default function FollowerByTypeScreen({ route: { params: kind } }: ScreenProps<'FollowerByTypeScreen'>) {
  const [query, setQuery] = useState('')
  const { type, formId, isManageAction = false, hasPermission } = kind
  if (type === ESearchEntityType.company) {
    return (
      <Screen title={lookOfKind(type)?.label} backIcon="x_close" isWhite>
        <Everybody {...{ formId, isManageAction, hasPermission }} />
      </Screen>
    )
  }
  const Page = isManageAction ? Manage : type === ESearchEntityType.user ? AddPeople : AddGroups
  return <Page {...kind} query={query} onSearch={setQuery} />
}

const wordOf = (type: ESearchEntityType) => lookOfKind(type)?.label.toLowerCase() ?? ''

const frameOf = ({ type, query, onSearch }: Searched) =>
  ({
    backIcon: 'x_close',
    isWhite: true,
    tools: <SearchBox value={query} onSearch={onSearch} placeholder={`Tìm ${wordOf(type)}`} />,
  }) as const

const Follower = ({ zeniId, name, userId, userJobtitleName }: FollowerEntity) =>
  zeniId ? (
    <CardProfileTavro
      {...{ zeniId, name }}
      info={[userId, userJobtitleName].filter(Boolean).join(' - ')}
      showInfo
      showStatus
      showUserId
      disablePress
      iconSize={30}
      nameTextStyle={styles.name}
    />
  ) : (
    <Text preset="App/Body/16 - Regular" text={name || '-'} />
  )

function AddPeople(props: Searched) {
  const people = usePagedList(page => getAllEmployee(page, props.query), [props.query])
  // Nobody without an account can follow.
  return <Add {...props} load={people} offered={people.rows.filter(({ id }) => id)} />
}

function AddGroups(props: Searched) {
  const groups = useLoad(() => getDataEntities(props.type), [props.type])
  const offered = (groups.value ?? []).filter(({ name }) => searchASCII(name, props.query))
  return <Add {...props} load={groups} offered={offered} />
}

function Add({ load, offered, ...props }: Searched & { load: Load<Offer[]> | PagedRows<Offer>; offered: Offer[] }) {
  const followers = useFollowers()
  const [chosen, setChosen] = useState<Offer[]>([])
  const add = useAddFollowers(props.formId, 'Thêm đối tượng theo dõi thành công', finish)
  const rest = withoutThose(offered, chosen)

  function onAddEntityFollower() {
    const added = chosen.map(({ follower }) => follower)
    const duplicates = duplicatesText(followers, added)
    if (!duplicates) return add(added)
    ToastShow('error', duplicates)
    finish()
  }

  return (
    <Screen
      {...frameOf(props)}
      title={`Thêm ${wordOf(props.type)}`}
      right={<BarText isLast text="Xong" disabled={!chosen.length || add.isBusy} onPress={onAddEntityFollower} />}
      footer={
        props.type !== ESearchEntityType.user && (
          <>
            <Button
              text="Chọn tất cả"
              hierarchy="secondary-gray"
              disabled={!rest.length}
              onPress={() => setChosen([...chosen, ...rest])}
            />
            <Button
              text="Bỏ chọn tất cả"
              hierarchy="secondary-gray"
              disabled={!chosen.length}
              onPress={() => setChosen([])}
            />
          </>
        )
      }
    >
      <PickList
        {...{ offered, chosen, load }}
        onChange={setChosen}
        isSearching={!!props.query}
        restTitle="CHƯA CHỌN"
        movesChosen
        renderItem={({ follower }) => <Follower {...follower} />}
      />
      <AskBeforeLeaving when={chosen.length > 0} />
    </Screen>
  )
}

function Manage(props: Searched) {
  const { type, formId, hasPermission, query } = props
  const followers = useFollowers()
  const shown = followers.filter(
    one => one.type === type && (searchASCII(one.name, query) || searchASCII(one.userId, query)),
  )
  const [leaving, setLeaving] = useState<FollowerEntity>()
  const remove = useRemoveFollower(formId)
  return (
    <Screen {...frameOf(props)} title={`${lookOfKind(type)?.label} theo dõi`}>
      <FlatList
        data={shown}
        keyExtractor={one => String(idOfFollower(one))}
        ListFooterComponent={EndSpace}
        initialNumToRender={15}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <View style={rowStyles.row}>
            <View style={rowStyles.content}>
              <Follower {...item} />
            </View>
            {hasPermission && <RemoveButton name={item.name} onPress={() => setLeaving(item)} />}
          </View>
        )}
        ListEmptyComponent={
          <StateView icon={query ? 'search' : 'users'} title={query ? 'Không tìm thấy kết quả.' : 'Danh sách trống'} />
        }
      />
      <ConfirmSheet
        isOpen={!!leaving && followers.some(one => isSameFollower(one, leaving))}
        onClose={() => setLeaving(undefined)}
        title="Xoá đối tượng theo dõi"
        text={
          <>
            Bạn xác nhận xoá {!!leaving?.name && <Text preset="App/Body/14 - Semi Bold" text={`${leaving.name} `} />}
            khỏi danh sách đối tượng theo dõi?
          </>
        }
        confirmText="Xóa"
        cancelText="Đóng"
        isDestructive
        onConfirm={() => leaving && remove(leaving)}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({ name: { fontWeight: '400', color: colors.text.primary } })
