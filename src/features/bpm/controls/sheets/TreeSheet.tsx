import { useMemo, useState } from 'react'
import { View } from 'react-native'
import { highlightInclude } from '@/core/text/foldText'
import { toggled } from '@/core/toggled'
import { Pressable } from '@/kit/buttons/Pressable'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { Icon } from '@/kit/icons/Icon'
import { BarText } from '@/kit/page/BarText'
import { BackButton } from '@/kit/page/TopBar'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { ControlOption } from '@/services/tavro/control'
import {
  convertHierarchyToString,
  convertToNestArray,
  flattenTreeData,
  searchInTree,
  type TreeEntry,
} from '../../values/trees'
import { holds } from '../options/choices'
import { isApiList } from '../options/sources'
import { useControlOptions } from '../options/useControlOptions'
import { OfferList, OfferRow, rowStyles, SheetFrame } from './SheetFrame'
import { usePick } from './usePick'
import type { FieldSheetProps } from './useSheet'

type Value = ControlOption['value']
const body = 'App/Body/16 - Regular'

/** A leaf as the service stores it: its parent names the grandparent by value alone. */
const storedLeaf = ({ value, text, parent }: TreeEntry) =>
  ({
    value,
    text,
    parent: parent && { text: parent.text, value: parent.value, parent: parent.parent?.value },
    children: [],
    level: 0,
    isHaveChildren: false,
  }) as ControlOption

/** Choosing a leaf: branches unfold in place, or are entered level by level. */
export function TreeSheet(props: FieldSheetProps) {
  const { control, variant } = props.field
  const isUnfolding = variant.tree === 'unfolding'
  const [query, setQuery] = useState('')
  const [expanded, setExpanded] = useState<Value[]>([])
  const [entered, setEntered] = useState<TreeEntry>()
  useNoSecondTap(entered)
  const options = useControlOptions(props.field, query)
  const { marked, press } = usePick(props)
  const tree = useMemo(() => convertToNestArray(options.all), [options.all])
  const nodes = useMemo(() => flattenTreeData(tree).flattenList, [tree])
  const branches = nodes.filter(node => node.isHaveChildren)

  function shownRows() {
    if (isApiList(control)) return nodes
    if (query) return searchInTree(tree, query)
    if (isUnfolding) return flattenTreeData(tree, -1, new Set(expanded)).flattenList
    const level = entered?.children ?? nodes.filter(node => !node.parent)
    return [...level.filter(node => node.isHaveChildren), ...level.filter(node => !node.isHaveChildren)]
  }

  function renderRow(node: TreeEntry) {
    const { value, text, level } = node
    const indent = isUnfolding && !query ? level * 20 : 0
    if (!node.isHaveChildren) {
      return (
        <OfferRow isChosen={holds(marked, { value, text })} indent={indent} onPress={() => press(storedLeaf(node))}>
          {query ? (
            <Found node={node} query={query} isPathFirst={!isUnfolding} />
          ) : (
            <Text preset={body} text={text || '-'} />
          )}
        </OfferRow>
      )
    }
    const isOpen = expanded.includes(value)
    const toggle = () => setExpanded(old => toggled(old, value))
    return (
      <Pressable
        aria-expanded={isUnfolding ? isOpen : undefined}
        onPress={isUnfolding ? toggle : () => setEntered(node)}
        style={[rowStyles.row, { paddingLeft: 20 + indent }]}
      >
        <Text preset="App/Body/16 - Semi Bold" numberOfLines={1} style={rowStyles.content} text={text || '-'} />
        {!isUnfolding && <Text color={colors.text.tertiary} text={String(node.children.length)} />}
        <Icon name={isOpen ? 'chevron_down' : 'chevron_right'} size={20} color={colors.text.secondary} />
      </Pressable>
    )
  }

  const goUp = () => setEntered(branches.find(node => node.value === entered?.parent?.value))
  return (
    <SheetFrame
      {...props}
      title={entered?.text}
      left={entered && <BackButton onPress={goUp} />}
      query={query}
      onSearch={text => {
        setQuery(text)
        if (text) setEntered(undefined)
      }}
    >
      <OfferList
        options={options}
        rows={shownRows()}
        renderRow={renderRow}
        emptyText={query ? 'Không tìm thấy' : 'Không có dữ liệu'}
      />
      {isUnfolding && !query && branches.length > 0 && (
        <View style={rowStyles.footer}>
          <BarText
            text="Mở rộng tất cả"
            disabled={expanded.length === branches.length}
            onPress={() => setExpanded(branches.map(node => node.value))}
          />
          <BarText
            text="Thu gọn tất cả"
            disabled={!branches.some(node => !node.level && expanded.includes(node.value))}
            onPress={() => setExpanded([])}
          />
        </View>
      )}
    </SheetFrame>
  )
}

function Found({ node, query, isPathFirst }: { node: TreeEntry; query: string; isPathFirst: boolean }) {
  const { subText, textStart, textEnd } = highlightInclude(node.text, query)
  const path = node.parent && (
    <Text
      preset="App/Caption/12 - Regular"
      color={colors.text.tertiary}
      text={convertHierarchyToString(node, { short: isPathFirst })}
    />
  )
  return (
    <>
      {isPathFirst && path}
      <Text preset={body}>
        {subText}
        <Text preset="App/Body/16 - Semi Bold" color={colors.text.accent} text={textStart} />
        {textEnd}
      </Text>
      {!isPathFirst && path}
    </>
  )
}
