import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { SvgNoti } from '@/kit/icons/sets/SvgNoti'
import { PagedList } from '@/kit/lists/PagedList'
import { Refresh } from '@/kit/lists/Refresh'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { openPlace } from '@/navigation/openPlace'
import { FileNotice } from './notifications/FileNotice'
import { Item } from './notifications/Item'
import { ModalNotiList } from './notifications/ModalNotiList'
import { TabNoti } from './notifications/TabNoti'
import { useEntries } from './notifications/useEntries'
import { useOpening } from './notifications/useOpening'
import { TabPage } from './TabPage'

/** The notification centre: what happened, with the modules in a column beside it. */
export default function Notification() {
  const [module, setModule] = useState('')
  const { list, visit, isRead, isNotRead, markAsRead } = useEntries(module)
  const { open, notice, close } = useOpening()
  const { rows, failure, isLoading, isRefreshing, reload } = list
  const hasRows = rows.length > 0
  return (
    <TabPage title="Thông báo">
      <View style={styles.page}>
        <TabNoti value={module} onChange={setModule} isNotRead={isNotRead} />
        <View style={[styles.list, hasRows && styles.rows]}>
          {hasRows || failure ? (
            <PagedList
              key={visit}
              list={list}
              renderItem={entry => (
                <Item
                  item={entry}
                  isRead={isRead(entry)}
                  onPress={() => {
                    markAsRead(entry)
                    open(entry)
                  }}
                />
              )}
            />
          ) : isLoading || isRefreshing ? (
            <RowPlaceholders />
          ) : (
            <ScrollView
              refreshControl={<Refresh refreshing={false} onRefresh={reload} />}
              contentContainerStyle={styles.empty}
            >
              {SvgNoti.icon_empty_noti()}
              <Text style={styles.missing} text="Hiện không có thông báo nào" />
            </ScrollView>
          )}
        </View>
      </View>
      <FileNotice notice={notice} onClose={close} />
      <ModalNotiList
        visible={notice === 'noRight'}
        close={close}
        handleMoveToNotiList={() => openPlace({ route: 'NotificationList' })}
      />
    </TabPage>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row', overflow: 'hidden', backgroundColor: colors.background.primary },
  list: { flex: 1 },
  // Lists begin with a gap for cards; here the first row stands beside the first tab.
  rows: { marginTop: -12 },
  missing: { fontWeight: '500' },
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
})
