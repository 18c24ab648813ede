import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Pressable } from '../kit/Pressable'
import { RowPlaceholders } from '../kit/RowPlaceholders'
import { SectionMessage } from '../kit/SectionMessage'
import { Sheet } from '../kit/Sheet'
import { Text } from '../kit/Text'
import { colors, commonStyle } from '../kit/tokens'
import type { QuickCreate } from '../navigation/menu'
import { goBack } from '../navigation/navigate'
import { openEntry } from '../navigation/openPlace'
import { registry } from '../navigation/registry'
import { isRPZK } from '../services/askedAhead'
import { EntryIcon } from '../widgets/EntryIcon'
import { useCheckQuickService } from './menu/quickActions'

/** What the "+" between the tabs offers to create. */
export default function AddButtonScreen() {
  const { quickActions, isLoading, failure, reload } = useCheckQuickService()
  const entries = registry.quickCreate()
  useEffect(() => {
    isRPZK.load()
  }, [])
  return (
    <Sheet isOpen onClose={goBack} title="Tạo mới">
      <ScrollView>
        {quickActions.map(({ key, name }) => {
          const entry = entries.find(one => one.key === key)
          return entry && <Row key={key} entry={entry} title={name || entry.title} />
        })}
        {isLoading && <RowPlaceholders count={5} />}
        {failure && (
          <SectionMessage
            leftIcon="alert_triangle"
            info={failure.message}
            actions={[{ text: 'Thử lại', size: '32', onPress: reload }]}
            containerStyle={{ alignSelf: 'center', marginTop: 12 }}
          />
        )}
      </ScrollView>
    </Sheet>
  )
}

function Row({ entry, title }: { entry: QuickCreate; title: string }) {
  // The new page lies over the one from which "+" was pressed.
  const leaveFor = () => {
    goBack()
    openEntry(entry)
  }
  return (
    <Pressable onPress={leaveFor} style={styles.row}>
      <EntryIcon name={entry.icon} size={40} />
      <View style={styles.text}>
        <Text preset="App/Body/16 - Regular" text={title} />
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 16, minHeight: 60, paddingLeft: 20 },
  text: {
    flex: 1,
    alignSelf: 'stretch',
    justifyContent: 'center',
    paddingVertical: 8,
    paddingRight: 20,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
})
