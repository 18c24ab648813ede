import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { GuideSheet } from '@/record/page/GuideSheet'
import type { TFCategory } from '@/services/tasks/requestCategory'

type ModalGuildProps = { listTFCate: TFCategory[]; visible: boolean; close: () => void }

/** What each category is meant for. */
export const ModalGuild = ({ listTFCate, visible, close }: ModalGuildProps) => (
  <GuideSheet visible={visible} close={close}>
    {listTFCate.map(({ id, name, description }) => (
      <View key={id} style={styles.row}>
        <Text preset="App/Body/16 - Regular" style={styles.name} text={name || '-'} />
        <Text color={colors.text.secondary} text={description || '--'} />
      </View>
    ))}
  </GuideSheet>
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
