import { type ReactNode, useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { EntryIcon } from '@/kit/icons/sets/EntryIcon'
import { SectionMessage } from '@/kit/page/SectionMessage'
import { Sheet } from '@/kit/sheets/Sheet'
import { Skeleton } from '@/kit/states/Skeleton'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { QuickCreate } from '@/navigation/menu'
import { goBack } from '@/navigation/navigate'
import { openEntry } from '@/navigation/openPlace'
import { registry } from '@/navigation/registry'
import { isRPZK } from '@/services/askedAhead'
import { useCheckQuickService } from './menu/quickActions'

/** What the "+" between the tabs offers to create. */
export default function AddButtonScreen() {
  const { quickActions, isLoading, failure, reload } = useCheckQuickService()
  const entries = registry.quickCreate()
  const [isOpen, setIsOpen] = useState(true)
  const chosen = useRef<QuickCreate>(undefined)
  useEffect(() => {
    isRPZK.load()
  }, [])
  // Whatever is chosen opens over the page from which "+" was pressed.
  const leave = () => {
    goBack()
    if (chosen.current) openEntry(chosen.current)
  }
  return (
    <Sheet isOpen={isOpen} onClose={() => setIsOpen(false)} onClosed={leave} title="Tạo mới">
      <ScrollView>
        {quickActions.map(({ key, name }) => {
          const entry = entries.find(one => one.key === key)
          if (!entry) return null
          const choose = () => {
            chosen.current = entry
            setIsOpen(false)
          }
          return (
            <Pressable key={key} onPress={choose}>
              <Row icon={<EntryIcon name={entry.icon} size={40} />}>
                <Text preset="App/Body/16 - Regular" text={name || entry.title} />
              </Row>
            </Pressable>
          )
        })}
        {isLoading &&
          [168, 208, 144, 184].map(width => (
            <Row key={width} icon={<Skeleton w={40} h={40} rounded={20} />}>
              <Skeleton w={width} h={14} rounded={7} />
            </Row>
          ))}
        {failure && (
          <SectionMessage
            leftIcon="alert_triangle"
            info={failure.message}
            actions={[{ text: 'Thử lại', size: '32', onPress: reload }]}
            containerStyle={{ alignSelf: 'center', marginVertical: 12 }}
          />
        )}
      </ScrollView>
    </Sheet>
  )
}

const Row = ({ icon, children }: { icon: ReactNode; children: ReactNode }) => (
  <View style={styles.row}>
    {icon}
    <View style={styles.text}>{children}</View>
  </View>
)

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 16, minHeight: 56, paddingLeft: 20 },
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
