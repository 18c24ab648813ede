import type { ReactElement, ReactNode } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { ChoiceMark } from '@/kit/fields/ChoiceMark'
import { Icon } from '@/kit/icons/Icon'
import { ListEnd } from '@/kit/lists/ListEnd'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { SearchBox } from '@/kit/lists/SearchBox'
import { BackButton, TopBar } from '@/kit/page/TopBar'
import { Sheet } from '@/kit/sheets/Sheet'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { MODAL_FIXED_HEIGHT } from '@/services/tavro/constants'
import { EControlType } from '@/services/tavro/enums'
import type { Options } from '../options/useControlOptions'
import type { FieldSheetProps } from './useSheet'

type SheetFrameProps = FieldSheetProps & {
  title?: string
  left?: ReactNode
  right?: ReactNode
  query: string
  onSearch: (text: string) => void
  children: ReactNode
}

/** The header and the search of every list of options. */
export function SheetFrame({
  field,
  title = field.name,
  left,
  right,
  query,
  onSearch,
  children,
  ...sheet
}: SheetFrameProps) {
  const { variant, control } = field
  return (
    <Sheet
      {...sheet}
      pull="top"
      label={field.name}
      height={Math.min(MODAL_FIXED_HEIGHT, dimensions.windowHeight * 0.9)}
      title={
        <TopBar
          side={right ? 72 : 48}
          left={left ?? <BackButton icon="x_close" onPress={sheet.onClose} />}
          title={<Text role="heading" preset="App/Heading/H2" numberOfLines={3} style={styles.title} text={title} />}
          right={right}
        />
      }
    >
      <SearchBox
        value={query}
        onSearch={onSearch}
        placeholder={control.type === EControlType.employee ? variant.employeePlaceholder : variant.searchPlaceholder}
      />
      {children}
    </Sheet>
  )
}

type OfferListProps<Row> = { options: Options; rows: Row[]; emptyText: string; renderRow: (row: Row) => ReactElement }

export function OfferList<Row extends { value: unknown }>({
  options,
  rows,
  emptyText,
  renderRow,
}: OfferListProps<Row>) {
  const { failure, isLoading, reload, loadMore } = options
  return (
    <FlatList
      data={rows}
      keyExtractor={({ value }, index) => `${index} ${value}`}
      renderItem={({ item }) => renderRow(item)}
      ListEmptyComponent={
        isLoading ? (
          <RowPlaceholders count={5} />
        ) : (
          <StateView
            failure={failure}
            onRetry={reload}
            title={failure ? undefined : emptyText}
            icon={failure ? undefined : 'search'}
          />
        )
      }
      ListFooterComponent={rows.length ? <ListEnd {...options} /> : undefined}
      onEndReached={() => !failure && loadMore()}
      onEndReachedThreshold={0.2}
      initialNumToRender={15}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
    />
  )
}

type OfferRowProps = {
  several?: boolean
  hasBox?: boolean
  isChosen: boolean
  indent?: number
  onPress: () => void
  children: ReactNode
}

export const OfferRow = ({ several, hasBox, isChosen, indent = 0, onPress, children }: OfferRowProps) => (
  <Pressable
    role={several ? 'checkbox' : 'radio'}
    aria-checked={isChosen}
    onPress={onPress}
    style={[rowStyles.row, isChosen && styles.chosen, { paddingLeft: 20 + indent }]}
  >
    <View style={rowStyles.content}>{children}</View>
    {hasBox ? (
      <ChoiceMark type={several ? 'checkbox' : 'radio'} isOn={isChosen} />
    ) : (
      isChosen && <Icon name="check" size={20} color={colors.text.accent} />
    )}
  </Pressable>
)

export const rowStyles = StyleSheet.create({
  row: {
    ...commonStyle.rowCenter,
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 20,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  content: { flex: 1 },
  footer: {
    ...commonStyle.flexRowCenterBetween,
    paddingHorizontal: 8,
    borderTopWidth: 1,
    borderTopColor: colors.separator.opaque,
  },
})

const styles = StyleSheet.create({
  title: { textAlign: 'center', maxWidth: '100%' },
  chosen: { backgroundColor: colors.blue10 },
})
