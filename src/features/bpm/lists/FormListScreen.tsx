import { useCallback, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { usePagedList } from '@/core/load/usePagedList'
import { Pressable } from '@/kit/buttons/Pressable'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { Icon } from '@/kit/icons/Icon'
import { FilterIcon } from '@/kit/lists/FilterButton'
import { PagedList } from '@/kit/lists/PagedList'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Screen } from '@/kit/page/Screen'
import { SegmentedBar } from '@/kit/page/SegmentedBar'
import { Strip } from '@/kit/page/Strip'
import { BackButton, BarButton } from '@/kit/page/TopBar'
import { useBeforeLeaving } from '@/kit/page/useBeforeLeaving'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraTavro } from '@/services/tavro'
import { type EFollowerFilter, EFormListType } from '@/services/tavro/enums'
import type { ListedForm } from '@/services/tavro/form'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { type Criteria, filterOf, noCriteria, summaryOf, without } from './criteria'
import { FilterChip } from './FilterChip'
import { HeaderDropDown } from './HeaderDropDown'
import { ItemForm } from './ItemForm'
import { followerTabs, listsOf } from './lists'
import type { Shown } from './RoundSheets'

const ModalFilter = lazily(() => import('./ModalFilter'))
const RoundSheets = lazily(() => import('./RoundSheets'))

export default function FormListScreen({ route }: ScreenProps<'FormListScreen'>) {
  const { title, screenOptions } = listsOf(route.params?.keyApp)
  const [kind, setKind] = useState(screenOptions[0])
  const [followedHow, setFollowedHow] = useState<EFollowerFilter | 0>(0)
  const [criteria, setCriteria] = useState<Criteria>(noCriteria)
  /** Absent outside of search mode. */
  const [search, setSearch] = useState<string>()
  const query = search ?? ''
  const isFollowed = kind.value === EFormListType.followed
  const followerFilter = (isFollowed && followedHow) || undefined
  const forms = usePagedList(
    page =>
      VelmoraTavro.getFormList(kind.value, {
        page,
        query,
        ...filterOf(criteria),
        ...(followerFilter && { followerFilter }),
      }),
    [kind, query, criteria, followerFilter],
  )
  useSignal(actions.tavro.setReload, forms.update, 'formList')
  useSignal(actions.tavro.setReload, () => isFollowed && forms.update(), 'followerList')

  const [isDropped, setIsDropped] = useState(false)
  const [isFilterShown, setIsFilterShown] = useState(false)
  const [shown, setShown] = useState<Shown>()
  const showRounds = useCallback((form: ListedForm) => setShown({ form }), [])
  const showConfirmers = useCallback((form: ListedForm) => setShown({ round: form.currentActions?.[0] }), [])
  const showFilter = () => {
    Keyboard.dismiss()
    setIsDropped(false)
    setIsFilterShown(true)
  }
  // What has come over the list goes first, as with a sheet.
  const uncover = () => (isDropped ? setIsDropped(false) : setSearch(undefined))
  useBeforeLeaving(isDropped || search !== undefined, uncover, { survivesClosing: true })
  const startSearch = () => {
    setIsDropped(false)
    setSearch('')
  }

  const summary = summaryOf(criteria)
  useNoSecondTap(summary.length)
  useNoSecondTap(isDropped)
  const filterButton = <FilterIcon count={summary.length} color={colors.red} onPress={showFilter} />
  return (
    <Screen
      title={
        <Pressable aria-expanded={isDropped} onPress={() => setIsDropped(!isDropped)} style={styles.title}>
          <Text preset="App/Body/16 - Semi Bold" numberOfLines={1} text={title} />
          <View style={styles.kind}>
            <Text color={colors.text.accent} text={kind.label} />
            <Icon name={isDropped ? 'chevron_up' : 'chevron_down'} size={16} color={colors.text.accent} />
          </View>
        </Pressable>
      }
      right={
        <>
          {filterButton}
          <BarButton icon="search" aria-label="Tìm kiếm" onPress={startSearch} />
        </>
      }
      bar={
        search === undefined ? undefined : (
          <View style={commonStyle.rowCenter}>
            <BackButton onPress={() => setSearch(undefined)} />
            <View style={styles.search}>
              <SearchBox
                autoFocus
                value={query}
                // The field hands in what was typed when it loses the focus, also to the back button.
                onSearch={text => setSearch(before => (before === undefined ? before : text))}
                placeholder="Tìm theo Mã phiếu, Tên quy trình ..."
              />
            </View>
            {filterButton}
          </View>
        )
      }
    >
      <View aria-hidden={isDropped} style={styles.body}>
        {isFollowed && (
          <View style={styles.tools}>
            <SegmentedBar tabs={followerTabs} value={followedHow} onChange={setFollowedHow} style={styles.tabs} />
          </View>
        )}
        {summary.length > 0 && (
          <View style={[styles.tools, commonStyle.rowCenter]}>
            <Pressable onPress={() => setCriteria(noCriteria)} style={styles.reset}>
              <Text preset="App/Body/14 - Semi Bold" color={colors.text.accent} text="Đặt lại" />
            </Pressable>
            <Strip contentContainerStyle={styles.chips}>
              {summary.map(({ key, label, detail }) => (
                <FilterChip
                  key={key}
                  text={`${label} (${detail})`}
                  onPress={showFilter}
                  removeLabel={`Bỏ lọc ${label}`}
                  onRemove={() => setCriteria(without(criteria, key))}
                />
              ))}
            </Strip>
          </View>
        )}
        <PagedList
          list={forms}
          firstCount={4}
          endReach={0.2}
          waiting={<RowPlaceholders count={3} />}
          header={
            !!query &&
            forms.rows.length > 0 && (
              <Text color={colors.text.secondary} style={styles.found} text={`Tìm thấy ${forms.total} kết quả`} />
            )
          }
          emptyIcon={query || summary.length ? 'file_search' : 'file'}
          emptyText={query || summary.length ? 'Không tìm thấy phiếu' : kind.emptyTitle}
          emptyHint={query && 'Bạn có thể tìm theo Mã phiếu, Tên quy trình, Mô tả phiếu'}
          renderItem={form => (
            <ItemForm data={form} handleShowMultiRound={showRounds} handleShowMultiApprover={showConfirmers} />
          )}
        />
      </View>
      <HeaderDropDown
        show={isDropped}
        options={screenOptions}
        selected={kind}
        onSelect={setKind}
        onClose={() => setIsDropped(false)}
      />
      {isFilterShown && <ModalFilter value={criteria} onApply={setCriteria} onClosed={() => setIsFilterShown(false)} />}
      {shown && <RoundSheets {...shown} onChange={setShown} />}
    </Screen>
  )
}

const styles = StyleSheet.create({
  // There is one button more on the right.
  title: { alignItems: 'center', marginLeft: 48, paddingVertical: 2 },
  kind: { ...commonStyle.rowCenter, gap: 2 },
  search: { flex: 1, marginHorizontal: -16 },
  body: { flex: 1 },
  tools: { backgroundColor: colors.background.primary },
  tabs: { marginHorizontal: 16, marginVertical: 8 },
  reset: { paddingHorizontal: 16, paddingVertical: 12 },
  chips: { gap: 8, paddingVertical: 8, paddingRight: 16 },
  found: { paddingHorizontal: 16, paddingBottom: 12 },
})
