import type { ReactNode } from 'react'
import { FlatList, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { ItemList } from '../lists/ItemList'
import { SearchBar } from '../lists/SearchBar'
import { LoremIpsum } from '../text/LoremIpsum'
import { borderRadius, colors } from '../tokens'

export type BottomSheetContentProps = {
  children?: ReactNode
  /** The children bring their own scrolling. */
  nonWrapChildren?: boolean
  contentContainerStyle?: StyleProp<ViewStyle>
  enableSearch?: boolean
  placeholder?: string
  placeholderTextColor?: string
  onSearch?: (text: string) => void
  onClearSearch?: () => void
  /** Something to look at while there is no content yet. */
  mock?: 'list' | 'text'
}

type OwnProps = { style: ViewStyle; searchText: string; setSearchText: (text: string) => void }

export function BottomSheetContent({ style, searchText, setSearchText, ...props }: BottomSheetContentProps & OwnProps) {
  return (
    <>
      {props.enableSearch && (
        <SearchBar
          searchText={searchText}
          onSearch={text => {
            setSearchText(text)
            props.onSearch?.(text)
          }}
          onClearSearch={() => {
            setSearchText('')
            props.onClearSearch?.()
          }}
          placeHolder={props.placeholder}
          placeHolderTextColor={props.placeholderTextColor}
        />
      )}
      <View style={[styles.content, style]}>
        <Inside {...props} />
      </View>
    </>
  )
}

function Inside({ mock, nonWrapChildren, children, contentContainerStyle }: BottomSheetContentProps) {
  if (mock === 'list') {
    return (
      <FlatList
        data={Array.from({ length: 15 }, (_, index) => `Đơn vị ${index}`)}
        renderItem={({ item }) => <ItemList item={item} style={styles.row} />}
        bounces={false}
        showsVerticalScrollIndicator={false}
        style={styles.list}
      />
    )
  }
  if (nonWrapChildren && !mock) return children
  return (
    <ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={contentContainerStyle}
    >
      {mock ? <LoremIpsum /> : children}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  list: { backgroundColor: colors.background.primary, borderRadius: borderRadius.card },
  row: { paddingVertical: 12, paddingLeft: 16 },
})
