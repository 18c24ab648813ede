import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { failureTexts } from '@/core/load/result'
import type { Failure } from '@/core/load/useLoad'
import { useRenewal } from '@/core/load/useRenewal'
import { Button } from '../buttons/Button'
import { Icon, type IconName } from '../icons/Icon'
import { Text } from '../text/Text'
import { colors, commonStyle, dimensions } from '../tokens'

type StateViewProps = {
  /** What is missing, or what didn't come. */
  title?: ReactNode
  /** When it will come, or what to try. */
  text?: string
  icon?: IconName
  /** From `useLoad` or `usePagedList`; a refusal for lack of rights, and a record that is gone, read differently. */
  failure?: Failure
  onRetry?: () => void
  children?: ReactNode
}

const texts: Record<'empty' | 'failed' | 'noAccess' | 'gone', { title: string; text: string; icon: IconName }> = {
  empty: { title: 'Không tìm thấy kết quả', text: '', icon: 'calendar' },
  failed: { title: 'Chưa tải được dữ liệu', text: 'Kiểm tra kết nối mạng rồi thử lại.', icon: 'wifi_off' },
  noAccess: {
    title: 'Bạn không có quyền truy cập',
    text: 'Nội dung không tồn tại hoặc bạn không có quyền để xem. Vui lòng liên hệ người quản trị.',
    icon: 'lock',
  },
  gone: { title: 'Không tìm thấy nội dung', text: 'Nội dung này có thể đã bị xóa.', icon: 'file' },
}

const kinds: Partial<Record<number, keyof typeof texts>> = { 403: 'noAccess', 404: 'gone' }

/** Stands where a list or a page has nothing to show: it is empty, it failed, or it isn't for this person. */
export function StateView({ failure, onRetry, children, ...own }: StateViewProps) {
  useRenewal(failure && onRetry)
  const kind = failure ? (kinds[failure.status ?? 0] ?? 'failed') : 'empty'
  const usual = texts[kind]
  // What the service said is no matter of the connection.
  const isAnswered = kind === 'failed' && failure?.message !== failureTexts.offline
  const text = own.text ?? (kind === 'failed' && failure?.message ? failure.message : usual.text)
  return (
    <View style={styles.page}>
      <Picture icon={own.icon ?? (isAnswered ? 'alert_triangle' : usual.icon)} />
      <View style={styles.texts}>
        <Text style={styles.text}>{own.title ?? usual.title}</Text>
        {!!text && <Text color={colors.labels.tertiary} style={styles.text} text={text} />}
      </View>
      {kind === 'failed' && onRetry && (
        <Button
          text="Thử lại"
          onPress={onRetry}
          LeftAccessory={() => <Icon name="refresh_cw_01" size={20} color={colors.baseWhite} />}
          style={styles.retry}
        />
      )}
      {children}
    </View>
  )
}

/** Three rows of a list, pale, the middle one with an icon. */
const Picture = ({ icon }: { icon: IconName }) => (
  <View aria-hidden style={styles.picture}>
    <Row width={184} />
    <View style={styles.middle}>
      <Icon name={icon} size={36} color={colors.baseWhite} />
      <View style={styles.lines}>
        <View style={[styles.line, { width: 58 }]} />
        <View style={[styles.line, { width: 132 }]} />
      </View>
    </View>
    <Row width={232} />
  </View>
)

const Row = ({ width }: { width: number }) => (
  <View style={[styles.row, { width }]}>
    <View style={styles.box} />
    <View style={[styles.bar, { width: width - 72 }]} />
  </View>
)

const outline = { borderWidth: 2, borderColor: colors.background.tertiary }
const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    padding: 24,
    paddingTop: dimensions.verticalScale(56),
    gap: 24,
    backgroundColor: colors.background.primary,
  },
  texts: { alignItems: 'center', gap: 2 },
  text: { textAlign: 'center', fontSize: dimensions.txt_14, fontWeight: '500' },
  retry: { minWidth: 160 },
  picture: { width: 296, gap: 18 },
  row: { ...commonStyle.rowCenter, ...outline, height: 32, gap: 12, paddingHorizontal: 10, borderRadius: 8 },
  box: { ...outline, width: 12, height: 12, borderRadius: 3 },
  bar: { ...outline, height: 8, borderRadius: 4 },
  middle: {
    ...commonStyle.rowCenter,
    gap: 16,
    height: 56,
    width: 256,
    marginLeft: 40,
    paddingHorizontal: 18,
    borderRadius: 8,
    backgroundColor: colors.background.tertiary,
  },
  lines: { gap: 12 },
  line: { height: 6, borderRadius: 3, backgroundColor: colors.baseWhite },
})
