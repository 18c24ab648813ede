import { useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { usePagedList } from '@/core/load/usePagedList'
import { SearchInput } from '@/kit/fields/SearchInput'
import { useTypedText } from '@/kit/fields/useTypedText'
import { Icon } from '@/kit/icons/Icon'
import { Screen } from '@/kit/page/Screen'
import { BackButton, BarButton } from '@/kit/page/TopBar'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { goBack } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import { forumBody } from '../shared/forumBody'
import { GroupList } from './GroupList'

export function GroupSearch({ onClose }: { onClose: () => void }) {
  const [typed, setTyped] = useState('')
  const { text, type, flush } = useTypedText(typed, setTyped, 500)
  const query = typed.trim().normalize('NFC')
  const close = () => {
    Keyboard.dismiss()
    onClose()
  }
  return (
    <Screen
      isWhite
      bar={
        <View style={styles.bar}>
          <BackButton onPress={goBack} />
          <View style={styles.box}>
            <Icon name="search" size={20} color={colors.labels.tertiary} />
            <SearchInput value={text} onChangeText={type} onSubmitEditing={flush} autoFocus />
            <BarButton
              icon="x_circle"
              size={44}
              color={colors.labels.tertiary}
              aria-label="Đóng tìm kiếm"
              onPress={close}
            />
          </View>
        </View>
      }
    >
      {!!query && <Results query={query} />}
    </Screen>
  )
}

function Results({ query }: { query: string }) {
  const list = usePagedList(async page => VelmoraIc.SearchGroups(query, await forumBody(), page), [query])
  return (
    <GroupList
      list={list}
      keepsRows
      leftText="Đã rời bỏ nhóm thành công"
      header={
        list.rows.length > 0 && (
          <Text color={colors.text.tertiary} style={styles.total} text={`Có ${list.total} kết quả tìm được`} />
        )
      }
    />
  )
}

const styles = StyleSheet.create({
  bar: { ...commonStyle.rowCenter, paddingRight: 16, paddingVertical: 2 },
  box: {
    ...commonStyle.rowCenter,
    flex: 1,
    gap: 10,
    paddingLeft: 14,
    borderRadius: borderRadius.input,
    backgroundColor: colors.background.secondary,
  },
  total: { marginHorizontal: 15 },
})
