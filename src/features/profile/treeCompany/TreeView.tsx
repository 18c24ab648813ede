/*
 * Lets the user walk through the company structure and pick from it. `useGetData` supplies the
 * companies, the active tab and the id of the open node, from which `levelOf` works out the level
 * that the header and `Rows` draw. Opening a node only sets that id, and the new level follows
 * from it. Picks go to the choice, whose list comes back through `useChosen` and renews the marks.
 * Where a tick could mean several things, the node is put into `withOptions` first and a sheet
 * asks.
 */
import { useCallback, useMemo, useState } from 'react'
import { View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { Icon } from '@/kit/icons/Icon'
import { RowList } from '@/kit/lists/RowList'
import { Screen } from '@/kit/page/Screen'
import { SegmentedBar } from '@/kit/page/SegmentedBar'
import { BackButton, BarButton } from '@/kit/page/TopBar'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { NoData } from '@/kit/states/NoData'
import { StateView } from '@/kit/states/StateView'
import { holds } from '@/kit/structure/checkState'
import type { StructureTab } from '@/kit/structure/chooser'
import { isEmployee, keyOf, onReturnCheckDuplicateItems } from '@/kit/structure/sameNode'
import { _returnAllChildItem } from '@/kit/structure/walks'
import { colors } from '@/kit/tokens'
import { goBack } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import type { StructureNode } from '@/services/hr/structure'
import { useAppState } from '@/store'
import { type Choice, createChoice, useChosen } from './choice'
import { emptyTextOf } from './describe'
import { ItemList } from './ItemList'
import {
  chooseTextOf,
  companyLevel,
  hasOptions,
  idToOpen,
  isCompany,
  isFollowed,
  type Level,
  levelOf,
  markOf,
  optionsOf,
  rowsOf,
} from './level'
import { handleClickNodeTypeAdvance, untickRows } from './picks'
import { ButtonBottom, LoadingCard } from './pieces'
import { isForAll, isForOnePerson, tabsOf } from './scope'
import { TreeHeader } from './TreeHeader'
import { useGetData } from './useGetData'

/**
 * Created outside the component, so the top bar gets the same element on each render.
 */
const back = <BackButton onPress={goBack} />
/** Four names share the width of a small phone. */
const tight = { paddingHorizontal: 0 }

/** The structure, one level at a time, beginning at the user's own place. */
export default function TreeView({ route: { params = {} } }: ScreenProps<'TreeCompanyTreeView'>) {
  // The choice handed over by the main screen is used as it is, so that both screens change one
  // list. Opened without one, the tree makes its own from the params.
  const [choice] = useState(() => params.choice ?? createChoice(params))
  const { scope } = choice
  const list = useChosen(choice)
  const tabs = tabsOf(scope)
  const data = useGetData(scope.typeTreeCompany, scope.isGetAllCompany, tabs[0]?.id)
  const { companies, tabActive, idActive } = data
  const me = useAppState(state => state.app.colleague)
  const currentCompanyId = useAppState(state => state.app.companyInfo?.id)
  const companyBy = (wanted: unknown) => companies?.find(({ id }) => isSameId(id, wanted))
  // Whoever has switched to another company is sent only that one.
  const company = companyBy(me?.subCompanyId) ?? companyBy(currentCompanyId)
  // Undefined until a company is found, which leads to the loading card or the empty state below.
  // The chosen list is no dependency: a tick keeps the same level object, on which the memos in
  // `Rows` rely.
  const level = useMemo(
    () => company && levelOf(company, tabActive, idActive, me?.mainPosition, scope),
    [company, tabActive, idActive, me],
  )

  const [withOptions, setWithOptions] = useState<StructureNode>()
  const onOpen = useCallback((node: StructureNode) => data.setIdActive(idToOpen(node)), [])
  // The order of the checks matters. A single choice ends at once with the node, and a unit with
  // several meanings opens the sheet. Only then are the rows looked at, to tell whether the press
  // takes them out or picks the unit. The list is read from the choice, because this callback is
  // made once.
  const onChoose = useCallback((node: StructureNode) => {
    if (!scope.isMultiple) return choice.pick(node)
    const { managers, children } = rowsOf(node, scope)
    if (hasOptions(node, scope)) return setWithOptions(node)
    // With A and B as the rows and [A, B, C] chosen, this gives [C]. With only A chosen it gives
    // undefined, and the node is picked instead.
    const rest = untickRows(choice.list(), node, [...managers, ...children])
    // An empty array is truthy, so taking out the last entries is applied too.
    if (rest) choice.onChangeListChosen(rest)
    else choice.pick(node)
  }, [])
  // Moves the tree to where the result stands, before it is picked. The parent ids begin with the
  // company: [1, 20, 300] opens 300, while [1] opens the company level. Without parents the tree
  // stays where it is.
  const onClickItemSearch = ({ parentIds = [] }: StructureNode, tab: StructureTab) => {
    if (parentIds.length) data.setTabActive(tab, parentIds.length > 1 ? parentIds.at(-1) : companyLevel)
  }
  // A tick leaves the top bar as it is.
  const searchButton = useMemo(
    () => <BarButton icon="search" aria-label="Tìm kiếm" onPress={() => choice.search(tabActive, onClickItemSearch)} />,
    [tabActive],
  )

  // A level that is known is shown even while data is loading. `Rows` is keyed by tab and node, so
  // another level mounts afresh instead of taking over the state of the last one. The footer is
  // left out in a single choice, which needs no confirmation.
  return (
    <Screen
      title="Cơ cấu tổ chức"
      isWhite
      right={searchButton}
      left={back}
      tools={
        <>
          {isForAll(scope) && tabs.length > 1 && (
            <View style={{ paddingHorizontal: 12, paddingVertical: 4 }}>
              <SegmentedBar
                hasSeparators
                tabs={tabs.map(({ id, name }) => ({ key: id, title: name, style: tight }))}
                value={tabActive}
                onChange={tab => data.setTabActive(tab)}
              />
            </View>
          )}
          {level && <TreeHeader {...{ level, onOpen, onChoose }} chooseText={chooseTextOf(list, level, scope)} />}
        </>
      }
      footer={
        scope.isMultiple && (
          <ButtonBottom
            type={scope.typeTreeCompany}
            count={list.length}
            disabled={!choice.isAnswer(list)}
            onPress={() => choice.onFinish(list)}
          />
        )
      }
    >
      {level ? (
        <Rows
          key={`${tabActive} ${keyOf(level.node)}`}
          {...{ level, list, choice, onOpen }}
          onOptions={setWithOptions}
        />
      ) : data.isLoading ? (
        <LoadingCard />
      ) : (
        <StateView
          failure={data.failure}
          onRetry={data.reload}
          {...(!data.failure && { icon: 'users', title: 'Công ty chưa có cơ cấu tổ chức' })}
        />
      )}
      <OptionSheet
        isOpen={!!withOptions}
        onClose={() => setWithOptions(undefined)}
        title={withOptions?.name}
        pull="nowhere"
        options={(withOptions ? optionsOf(list, withOptions, scope) : []).map(({ id, name }) => ({
          title: name,
          // An undefined id is the option for the unit alone and falls through to the default
          // pick.
          onPress: () => choice.onChangeListChosen(handleClickNodeTypeAdvance(list, withOptions!, id, scope)),
        }))}
      />
    </Screen>
  )
}

type Act = (node: StructureNode) => void
type RowsProps = { level: Level; list: StructureNode[]; choice: Choice; onOpen: Act; onOptions: Act }

/**
 * Draws the rows of one level and decides for each what a press on it may do.
 */
function Rows({ level, list, choice: { scope, pick }, onOpen, onOptions }: RowsProps) {
  const { node: parent, path, managers, children } = level
  // Managers come first. Somebody listed both as manager and as child is kept once, since the rows
  // are told apart by their keys.
  const rows = useMemo(() => onReturnCheckDuplicateItems([...managers, ...children], []), [level])
  // Once the open node or a department above it is chosen with everything below, the rows here are
  // marked as included unless they are chosen themselves.
  const isBelowFollowed = isFollowed(list, [...path, parent])

  const renderRow = (node: StructureNode) => {
    const within = rowsOf(node, scope)
    const asks = hasOptions(node, scope)
    // A unit without people of its own has none to give: its tick asks which of those below are meant.
    const asksFirst = asks && scope.isOnlyChooseUser && !node.subNodes?.some(isEmployee)
    // Where one person is wanted, a unit is only a way to people: it gets no pick, but can be
    // opened even when it lists nothing.
    const isOnlyWay = isForOnePerson(scope) && !isEmployee(node)
    return (
      <ItemList
        node={node}
        mark={markOf(list, node, scope, isBelowFollowed)}
        isMultiple={scope.isMultiple}
        onPick={isOnlyWay ? undefined : asksFirst ? onOptions : pick}
        onOpen={isOnlyWay || within.managers.length || within.children.length ? onOpen : undefined}
        onOptions={asks ? onOptions : undefined}
      />
    )
  }

  const offersAll = scope.isMultiple && scope.typeTreeCompany === 'Department' && isCompany(parent)
  // The same call as in `pickCompany`, so the mark covers exactly the units that a tick adds or
  // takes out. An empty result hides the row.
  const units = useMemo(() => (offersAll ? _returnAllChildItem(parent) : []), [level])
  // Of five units, none held gives 'off', three give 'half' and five give 'on'. A tick at 'half'
  // adds the missing ones, and at 'on' it takes out all five.
  const held = units.filter(unit => holds(list, unit)).length
  return (
    <RowList
      rows={rows}
      keyOf={keyOf}
      renderRow={renderRow}
      header={
        <View>
          {units.length > 0 && (
            <ItemList
              node={parent}
              name="Tất cả đơn vị"
              mark={held === units.length ? 'on' : held ? 'half' : 'off'}
              isMultiple
              onPick={pick}
            />
          )}
        </View>
      }
      footer={
        <View style={{ paddingBottom: 200 }}>
          {!children.length && (
            <NoData
              icon={<Icon name="users" size={32} color={colors.labels.tertiary} />}
              content={emptyTextOf(parent, scope.typeTreeCompany)}
              containerStyle={{ paddingVertical: 56 }}
            />
          )}
        </View>
      }
    />
  )
}
