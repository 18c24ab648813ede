import { StyleSheet, View } from 'react-native'
import { OpenLinkBrowser } from '@/core/openLinkBrowser'
import { splitURLFromString, withoutSentenceEnd } from '@/core/text/links'
import { Pressable } from '@/kit/buttons/Pressable'
import { mail } from '@/kit/icons/sets/SvgCPMail'
import { openFile } from '@/kit/media/openFile'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { type CellFile, noData } from './cellValue'

/** What a cell or a field holds: files, or words with their links. */
export function Value({ value, isBold }: { value: string | CellFile[]; isBold?: boolean }) {
  if (typeof value !== 'string') return <Attachments files={value} />
  const parts = splitURLFromString(value)
  if (!parts.some(part => part.type === 1)) {
    return (
      <Text
        preset={isBold ? 'App/Body/14 - Semi Bold' : undefined}
        color={value === noData ? colors.text.tertiary : undefined}
        text={value}
      />
    )
  }
  return (
    <Text>
      {parts.map(({ value, type }, index) =>
        type === 1 ? (
          <Text
            key={index}
            role="link"
            color={colors.blue}
            onPress={() => OpenLinkBrowser.openLinkInBrowser(withoutSentenceEnd(value))}
            text={`${value} `}
          />
        ) : (
          value
        ),
      )}
    </Text>
  )
}

const Attachments = ({ files }: { files: CellFile[] }) => (
  <View style={styles.files}>
    {files.map(({ name, url }, index) => (
      <Pressable key={index} onPress={() => openFile(url)} style={styles.file}>
        <mail.icon_attachment_small />
        <Text numberOfLines={1} style={styles.name} text={name || '...'} />
      </Pressable>
    ))}
  </View>
)

const styles = StyleSheet.create({
  files: { gap: 8, alignItems: 'flex-start' },
  file: {
    ...commonStyle.rowCenter,
    gap: 6,
    minHeight: 30,
    maxWidth: '100%',
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: settingApp.colorSperator,
  },
  name: { flexShrink: 1 },
})
