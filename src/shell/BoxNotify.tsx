import { ScrollView } from 'react-native'
import { Button } from '../kit/Button'
import { Sheet } from '../kit/Sheet'
import { Text } from '../kit/Text'
import { boundActions, useAppState } from '../store'

type Announcement = { title?: string; content?: string }

/** What `setDataTKVModal` gives: an announcement of the system about itself. */
export default function BoxNotify() {
  const { title, content = '' } = (useAppState(state => state.app.dataTKVModal) as Announcement | null) ?? {}
  const isOpen = useAppState(state => !!state.app.dataTKVModal)
  const close = () => boundActions.setDataTKVModal(null)
  return (
    <Sheet isOpen={isOpen} onClose={close} title={title || 'Thông báo'}>
      <ScrollView contentContainerStyle={{ padding: 16 }}>
        <Text text={content.replace(/<[^>]*>/g, ' ').trim()} />
      </ScrollView>
      <Button text="Đã hiểu" onPress={close} style={{ margin: 16 }} />
    </Sheet>
  )
}
