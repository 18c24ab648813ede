import { ScrollView, StyleSheet } from 'react-native'
import { openLink } from '@/core/device/links'
import { webAddress } from '@/core/text/webAddress'
import { Pressable } from '@/kit/buttons/Pressable'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'

type ModalInfoProps = { name: string; description: string; link?: string; isVisible: boolean; onClose: () => void }

/** What a bonus kind is given for. */
export default function ModalInfo({ name, description, link, isVisible, onClose }: ModalInfoProps) {
  const address = webAddress(link)
  return (
    <Sheet isOpen={isVisible} onClose={onClose} label={name}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text role="heading" style={styles.name} text={name} />
        <Text preset="App/Body/16 - Regular" text={description} />
        {address && (
          <Pressable role="link" onPress={() => openLink(address)}>
            <Text preset="App/Body/16 - Semi Bold" color={colors.blue} text="Tìm hiểu thêm" />
          </Pressable>
        )}
      </ScrollView>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16, paddingBottom: 32 },
  name: { fontSize: 20, fontWeight: '500' },
})
