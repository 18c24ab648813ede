/*
 * Shows text and results that are read and closed, not edited. `NoteSheet` and `FailedSheet` both
 * fill `ReadingSheet`, which scrolls their content above a close button. None of them keeps state:
 * the two are open because the caller passes data, so `onClose` has to clear that data.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Row } from '@/kit/lists/Row'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { FailedRequest } from './decide'
import { getTime, subjectOf, TYPE_NAME_ARRAY } from './request'

type ReadingSheetProps = { title: string; isOpen: boolean; onClose: () => void; children: ReactNode }

/**
 * `sheet` keeps `title`, `isOpen` and `onClose` together, so the sheet and its button share one
 * callback for closing.
 */
export const ReadingSheet = ({ children, ...sheet }: ReadingSheetProps) => (
  <Sheet {...sheet} pull="top">
    <ScrollView>{children}</ScrollView>
    <SheetFooter>
      <Button text="Đóng" hierarchy="secondary-gray" onPress={sheet.onClose} />
    </SheetFooter>
  </Sheet>
)

/** The whole of a text that was cut short. It is open while there is one. */
export const NoteSheet = ({ title, note, onClose }: { title: string; note?: string; onClose: () => void }) => (
  <ReadingSheet title={title} isOpen={!!note} onClose={onClose}>
    <Text preset="App/Body/16 - Regular" selectable style={styles.note} text={note} />
  </ReadingSheet>
)

/**
 * Undefined keeps the sheet closed, but an empty array opens it with the line that everything
 * chosen was already approved. A row drops a missing name together with its separator.
 */
export const FailedSheet = ({ failed, onClose }: { failed?: FailedRequest[]; onClose: () => void }) => (
  <ReadingSheet title="Phiếu duyệt không thành công" isOpen={!!failed} onClose={onClose}>
    {failed?.length === 0 && <Text style={styles.note} text="Tất cả phiếu đã chọn đều đã được duyệt." />}
    {failed?.map(request => (
      <Row
        key={request.id}
        title={[request.requester?.fullName, TYPE_NAME_ARRAY[request.type]].filter(Boolean).join(' · ')}
        text={getTime(subjectOf(request), request.type) || undefined}
        note={<Text color={colors.text.negative} text={request.message} />}
      />
    ))}
  </ReadingSheet>
)

const styles = StyleSheet.create({ note: { paddingHorizontal: 16, paddingVertical: 8 } })
