import { ScrollView, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { Icon } from '@/kit/icons/Icon'
import { openFile } from '@/kit/media/openFile'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { CheckListItem } from '@/services/tasks/servicePoints/checkList'

type GuideLinkProps = { criterion: CheckListItem; onPress: (criterion: CheckListItem) => void }

/** Only where there is something to read. */
export const GuideLink = ({ criterion, onPress }: GuideLinkProps) =>
  (!!criterion.fileDescriptions?.length || !!criterion.templateItemDescription) && (
    <Pressable onPress={() => onPress(criterion)} style={styles.link}>
      <Text color={colors.blue} text="Xem hướng dẫn" />
    </Pressable>
  )

/** How a criterion is to be judged. It is open while there is one. */
export const GuideSheet = ({ criterion, onClose }: { criterion: CheckListItem | undefined; onClose: () => void }) => (
  <Sheet isOpen={!!criterion} onClose={onClose} title="Hướng dẫn" pull="top">
    <ScrollView scrollsChildToFocus={false} contentContainerStyle={styles.content}>
      <SafeHtml html={criterion?.templateItemDescription} />
      {!!criterion?.fileDescriptions?.length && (
        <View style={styles.files}>
          {criterion.fileDescriptions.map(({ name, url }) => (
            <Pressable key={url} onPress={() => openFile(url)} style={styles.file}>
              <Icon name="file_attachment" size={24} color={colors.blue} />
              <Text preset="App/Caption/12 - Regular" numberOfLines={2} style={styles.name} text={name || 'Tệp'} />
            </Pressable>
          ))}
        </View>
      )}
    </ScrollView>
  </Sheet>
)

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start' },
  content: { gap: 16, paddingHorizontal: 16, paddingBottom: 16 },
  files: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  file: {
    justifyContent: 'center',
    alignItems: 'center',
    gap: 6,
    width: 130,
    height: 90,
    padding: 8,
    borderRadius: 8,
    backgroundColor: '#EDEFF7',
  },
  name: { textAlign: 'center' },
})
