import { ScrollView, StyleSheet, View } from 'react-native'
import { BackButton, TopBar } from '@/kit/page/TopBar'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { colors, dimensions } from '@/kit/tokens'
import type { TFCategory } from '@/services/tasks/requestCategory'

type ModalGuildProps = { listTFCate: TFCategory[]; visible: boolean; close: () => void }

/** What each category is meant for. */
export const ModalGuild = ({ listTFCate, visible, close }: ModalGuildProps) => (
  <Sheet
    isOpen={visible}
    onClose={close}
    pull="top"
    height={dimensions.windowHeight}
    label="Hướng dẫn"
    title={<TopBar left={<BackButton icon="x_close" onPress={close} />} title="Hướng dẫn" />}
  >
    <ScrollView>
      {listTFCate.map(({ id, name, description }) => (
        <View key={id} style={styles.row}>
          <Text preset="App/Body/16 - Regular" style={styles.name} text={name || '-'} />
          <Text color={colors.text.secondary} text={description || '--'} />
        </View>
      ))}
    </ScrollView>
  </Sheet>
)

const styles = StyleSheet.create({
  row: {
    gap: 4,
    marginHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  name: { fontWeight: '500' },
})
