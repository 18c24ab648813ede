import { ScrollView, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { DocumentIcon } from '@/kit/icons/sets/DocumentIcon'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { RegisteredUpload } from '@/services/ic/documents'
import type { Uploads } from './useUploads'

/** A row for each file that is on its way. */
export const FileProcess = ({ uploads: { rows, handleCancelFileUpload } }: { uploads: Uploads }) =>
  rows.length > 0 && (
    <View style={styles.section}>
      <Text preset="App/Body/14 - Semi Bold" style={styles.title} text="Nội dung tải lên" />
      <ScrollView style={styles.rows}>
        {rows.map(row => (
          <Row key={row.id} row={row} onCancel={() => handleCancelFileUpload(row)} />
        ))}
      </ScrollView>
    </View>
  )

const Row = ({ row: { name }, onCancel }: { row: RegisteredUpload; onCancel: () => void }) =>
  !!name && (
    <View style={styles.row}>
      <DocumentIcon ext={name} />
      <View style={styles.middle}>
        <View style={styles.bar}>
          <View style={styles.done} />
        </View>
        <Text numberOfLines={1} text={name} />
      </View>
      <Pressable aria-label={`Hủy tải lên ${name}`} onPress={onCancel}>
        <Svg_v2.icon_cancel_process />
      </Pressable>
    </View>
  )

const styles = StyleSheet.create({
  section: { paddingBottom: 8, borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  title: { paddingHorizontal: 16, paddingTop: 8 },
  /** Four of them; the folder itself stays in sight. */
  rows: { flexGrow: 0, maxHeight: 240 },
  row: { ...commonStyle.rowCenter, gap: 16, height: 60, paddingHorizontal: 16 },
  middle: { flex: 1, gap: 8 },
  bar: { height: 2, borderRadius: 1, backgroundColor: colors.gray20 },
  done: { width: '40%', height: 2, borderRadius: 1, backgroundColor: colors.blue },
})
