/*
 * Lists the requests that an approval of many left undone, each with its employee, type, times and
 * the reason for the failure.
 */
import { StyleSheet } from 'react-native'
import { Row } from '@/kit/lists/Row'
import { ReadingSheet } from '@/kit/sheets/ReadingSheet'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { FailedRequest } from './decide'
import { requestTimes, subjectOf, typeLook } from './request'

/**
 * `failed` also decides whether the sheet is open: undefined shuts it, an empty array opens it
 * with the note that all were approved, and otherwise there is a row per request.
 */
export const FailedSheet = ({ failed, onClose }: { failed?: FailedRequest[]; onClose: () => void }) => (
  <ReadingSheet title="Phiếu duyệt không thành công" isOpen={!!failed} onClose={onClose}>
    {failed?.length === 0 && <Text style={styles.note} text="Tất cả phiếu đã chọn đều đã được duyệt." />}
    {failed?.map(request => (
      <Row
        key={request.id}
        title={[request.requester?.fullName, typeLook(request.type).shortTitle].filter(Boolean).join(' · ')}
        text={requestTimes(subjectOf(request), request.type) || undefined}
        note={<Text color={colors.text.negative} text={request.message} />}
      />
    ))}
  </ReadingSheet>
)

const styles = StyleSheet.create({ note: { paddingHorizontal: 16, paddingVertical: 8 } })
