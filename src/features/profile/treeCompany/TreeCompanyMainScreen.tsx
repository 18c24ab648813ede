/*
 * Shows what has been chosen so far and lets the user add to it, remove from it, clear it and
 * confirm it. The list lives in a choice object rather than in this component. The tree is opened
 * with that same object and the search is started through it, so picks made on either come back to
 * this list. `useChosen` copies the list into state while the screen has focus, and each change
 * goes through the choice. The opener hears nothing until `onFinish`, which hands over the result
 * once.
 */
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { RowList } from '@/kit/lists/RowList'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Card } from '@/kit/page/Cards'
import { Screen } from '@/kit/page/Screen'
import { Strip } from '@/kit/page/Strip'
import { holds } from '@/kit/structure/checkState'
import { getSuffixEntity, TreeCompanyRoute } from '@/kit/structure/chooser'
import { findAndSpliceNodeItem, keyOf } from '@/kit/structure/sameNode'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import type { StructureNode } from '@/services/hr/structure'
import { createChoice, useChosen } from './choice'
import { countText } from './describe'
import { ItemChosen } from './ItemChosen'
import { asPicked, plainPick } from './picks'
import { ButtonBottom, ItemRecent } from './pieces'
import { onStoreArchive, useRecent } from './recent'
import { canHold } from './scope'

/**
 * Reduces a list to one string, so that two lists are compared by content rather than by array
 * identity. The node type stands beside the key, so a department exchanged for its
 * DEPARTMENT_UPDATE form counts as a change. Order counts as well.
 */
const namesOf = (list: StructureNode[]) => String(list.map(node => [keyOf(node), node.nodeType]))

/** What is chosen so far and what was picked lately, with the ways into the search and the tree. */
export default function TreeCompanyMainScreen({ route: { params = {} } }: ScreenProps<'TreeCompany'>) {
  // Made once, in the lazy initialiser: a new choice on each render would start again from
  // `params.value` and lose the picks.
  const [choice] = useState(() => createChoice(params))
  const { scope } = choice
  const list = useChosen(choice)
  // Stays the list of the first render, since `useState` ignores later values. The question on
  // leaving compares against it.
  const [first] = useState(list)
  const recent = useRecent(scope.isGetAllCompany).filter(item => canHold(scope, item))
  const noun = getSuffixEntity(scope.typeTreeCompany)

  // In a multiple choice a press toggles the item. `asPicked` comes first, so that `plainPick`
  // looks up and adds a department in the form in which the chooser keeps it. Unlike a tick in the
  // tree, this leaves the entries below the item alone. In a single choice the press ends the
  // chooser.
  const pickRecent = (item: StructureNode) => {
    onStoreArchive(item)
    if (scope.isMultiple) choice.onChangeListChosen(plainPick(list, asPicked(item, scope)))
    else choice.onFinish([item])
  }
  // Reads `choice.list()` and not `list`: the callback is made only once, so it would go on
  // removing from the list of the first render and bring later removals back.
  const remove = useCallback(
    (item: StructureNode) => choice.onChangeListChosen(findAndSpliceNodeItem(choice.list(), item).newValue),
    [],
  )

  const header = (
    <View>
      <Pressable onPress={() => open(TreeCompanyRoute.TreeView, { choice })} style={styles.tree}>
        <Icon name="treecompany" size={22} color={colors.blue} />
        <Text preset="App/Body/14 - Semi Bold" style={styles.wide} text="Chọn từ cơ cấu tổ chức" />
        <Icon name="chevron_right" size={20} color={colors.labels.tertiary} />
      </Pressable>
      {recent.length > 0 && (
        <>
          <Text role="heading" preset="App/Heading/H3" style={styles.heading} text="Tìm kiếm gần nhất" />
          <Card>
            <Strip contentContainerStyle={styles.tiles}>
              {recent.map(item => (
                <ItemRecent
                  key={keyOf(item)}
                  item={item}
                  isChosen={holds(list, item)}
                  onPress={() => pickRecent(item)}
                />
              ))}
            </Strip>
          </Card>
        </>
      )}
      <View style={[commonStyle.rowCenter, styles.heading]}>
        <View style={styles.wide}>
          <Text role="heading" preset="App/Heading/H3" text="Danh sách chọn" />
          {list.length > 0 && (
            <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={`${list.length} ${noun}`} />
          )}
        </View>
        {list.length > 0 && (
          <Button
            text="Bỏ chọn tất cả"
            hierarchy="link-color"
            size="32"
            onPress={() => choice.onChangeListChosen([])}
          />
        )}
      </View>
    </View>
  )

  // The button follows `isAnswer`: opened with two entries and then emptied, the chooser can still
  // be confirmed with a count of 0, but opened with none it can't. A single choice hands over at
  // most one entry, and an empty list stays empty.
  return (
    <Screen
      title={params.label || `Chọn ${noun}`}
      backIcon="x_close"
      tools={
        <Pressable onPress={() => choice.search()} style={styles.search}>
          <Icon name="search" size={20} color={colors.labels.tertiary} />
          <Text color={colors.labels.placeholder} text="Tìm kiếm" />
        </Pressable>
      }
      footer={
        <ButtonBottom
          type={scope.typeTreeCompany}
          count={list.length}
          disabled={!choice.isAnswer(list)}
          onPress={() => choice.onFinish(scope.isMultiple ? list : list.slice(0, 1))}
        />
      }
    >
      <RowList
        rows={list}
        keyOf={keyOf}
        renderRow={(item, index) => (
          <ItemChosen
            item={item}
            note={scope.takesWholeDepartments && item.count ? countText(item) : undefined}
            isFirst={!index}
            isLast={index === list.length - 1}
            onRemove={remove}
          />
        )}
        header={header}
        footer={
          <View style={styles.end}>
            {!list.length && <Text color={colors.text.tertiary} text={`Chưa chọn ${noun} nào.`} />}
          </View>
        }
      />
      <AskBeforeLeaving when={namesOf(list) !== namesOf(first)} />
    </Screen>
  )
}

/**
 * Shared by the search field and the way into the tree, so that both keep the same side margins.
 */
const box = { ...commonStyle.rowCenter, marginHorizontal: 16 }
const styles = StyleSheet.create({
  search: {
    ...box,
    gap: 10,
    minHeight: 44,
    marginVertical: 8,
    paddingHorizontal: 14,
    borderRadius: borderRadius.input,
    backgroundColor: colors.background.secondary,
  },
  tree: {
    ...box,
    gap: 12,
    minHeight: 56,
    marginVertical: 12,
    paddingHorizontal: 16,
    borderRadius: borderRadius.card,
    backgroundColor: colors.background.primary,
  },
  heading: { marginHorizontal: 16, marginVertical: 8 },
  tiles: { gap: 16, paddingVertical: 4 },
  wide: { flex: 1 },
  end: { paddingHorizontal: 16, paddingBottom: 16 },
})
