import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarText } from '@/kit/page/BarText'
import { Avatar } from '@/kit/people/Avatar'
import { AskBeforeClosing } from '@/kit/sheets/AskBeforeClosing'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { getAvatar } from '@/services/avatars'
import { EControlType } from '@/services/tavro/enums'
import { holds } from '../options/choices'
import { isApiList, type Offer } from '../options/sources'
import { useControlOptions } from '../options/useControlOptions'
import { isMultiple, optionText } from '../shownText'
import { OfferList, OfferRow, rowStyles, SheetFrame } from './SheetFrame'
import { TreeSheet } from './TreeSheet'
import { usePick } from './usePick'
import type { FieldSheetProps } from './useSheet'

/** The sheet of every control that is chosen from a list. */
export default function ControlSheet(props: FieldSheetProps) {
  return props.field.control.type === EControlType.tree ? <TreeSheet {...props} /> : <ListSheet {...props} />
}

function ListSheet(props: FieldSheetProps) {
  const { control, variant, inTable } = props.field
  const { type } = control
  const [query, setQuery] = useState('')
  const options = useControlOptions(props.field, query)
  const { rows, all } = options
  const { marked, mark, press, isBegun, confirm } = usePick(props)

  const chooseAll = variant.chooseAll.type === type && !isApiList(control) && all.length > 0 && variant.chooseAll.place
  const hasAll = all.every(option => holds(marked, option))
  // The field itself has no cross.
  const mayEmpty = type === EControlType.singleSelect && !control.isRequired && !variant.mayClear(control, inTable)
  const isCounted = !!query && !options.isLoading && !options.failure && variant.counted.includes(type)

  function renderRow({ caption, ...option }: Offer) {
    if (type === EControlType.budget && !option.parentAccountId) {
      return (
        <View style={[rowStyles.row, styles.account]}>
          <Text preset="App/Body/14 - Semi Bold" style={rowStyles.content} text={option.text} />
        </View>
      )
    }
    return (
      <OfferRow
        several={isMultiple(control)}
        hasBox={type === EControlType.singleCheck || type === EControlType.multiCheck}
        isChosen={holds(marked, option)}
        onPress={() => press(option)}
      >
        <View style={styles.person}>
          {type === EControlType.employee && (
            <Avatar size={30} fontSize={15} picture={getAvatar(option.value, 'small')} name={option.text} />
          )}
          <View style={rowStyles.content}>
            <Text preset="App/Body/16 - Regular" text={optionText(control, option.text) || '-'} />
            {!!caption && (
              <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} numberOfLines={1} text={caption} />
            )}
          </View>
        </View>
      </OfferRow>
    )
  }

  return (
    <SheetFrame
      {...props}
      query={query}
      onSearch={setQuery}
      right={
        confirm ? (
          <BarText text="Xong" onPress={confirm} />
        ) : (
          chooseAll === 'header' && (
            <BarText text={hasAll ? 'Bỏ chọn tất cả' : 'Chọn tất cả'} onPress={() => mark(hasAll ? [] : rows)} />
          )
        )
      }
    >
      <AskBeforeClosing when={isBegun} />
      {isCounted && rows.length > 0 && (
        <Text role="status" color={colors.text.tertiary} style={styles.count}>
          {`Tìm thấy ${Math.max(rows.length, options.total)} kết quả.`}
        </Text>
      )}
      <OfferList
        options={options}
        rows={rows}
        renderRow={renderRow}
        emptyText={isCounted ? 'Không tìm thấy kết quả.' : query ? 'Không tìm thấy kết quả' : 'Không có dữ liệu'}
      />
      {mayEmpty && marked.length > 0 && (
        <View style={rowStyles.footer}>
          <BarText text="Bỏ chọn" onPress={() => mark([])} />
        </View>
      )}
      {chooseAll === 'footer' && (
        <View style={rowStyles.footer}>
          <BarText text="Chọn tất cả" disabled={hasAll} onPress={() => mark(all)} />
          <BarText text="Bỏ chọn tất cả" disabled={!marked.length} onPress={() => mark([])} />
        </View>
      )}
    </SheetFrame>
  )
}

const styles = StyleSheet.create({
  account: { minHeight: 40, backgroundColor: colors.background.secondary },
  person: { ...commonStyle.rowCenter, gap: 12 },
  count: { paddingHorizontal: 20, paddingBottom: 4 },
})
