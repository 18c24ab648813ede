import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { TextInputGrowing } from '@/kit/fields/TextInputGrowing'
import { Toggles } from '@/kit/fields/Toggles'
import { BackButton, TopBar } from '@/kit/page/TopBar'
import { AskBeforeClosing } from '@/kit/sheets/AskBeforeClosing'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle, topShadow } from '@/kit/tokens'
import { ratingLabels } from '../common/tables'
import { RatingView } from './RatingView'
import type { Opinion, Rated, RatingDraft } from './ratingRules'

type ModalRatingProps = {
  isOpen: boolean
  onClose: () => void
  /** The first one needs stars. */
  parts: Rated[]
  names: Partial<Record<Rated, string>>
  draft: RatingDraft
  onChange: (change: (draft: RatingDraft) => RatingDraft) => void
  /** A rating that is changed keeps its anonymity. */
  isChange?: boolean
  isBusy: boolean
  onSend: () => void
}

const words = {
  subject: { label: 'Môn học', hint: 'Nhận xét về môn học' },
  lecturer: { label: 'Giảng viên', hint: 'Nhận xét về giảng viên' },
}

export default function ModalRating(props: ModalRatingProps) {
  const { isOpen, onClose, parts, names, draft, onChange, isChange, isBusy, onSend } = props
  const title = isChange ? 'Chỉnh sửa đánh giá' : 'Đánh giá của bạn'
  const close = () => !isBusy && onClose()
  const change = (part: Rated, given: Partial<Opinion>) =>
    onChange(old => ({ ...old, [part]: { ...old[part], ...given } }))
  return (
    <Sheet
      isOpen={isOpen}
      onClose={close}
      pull="top"
      label={title}
      title={<TopBar title={title} right={<BackButton icon="x_close" onPress={close} />} style={styles.header} />}
      style={styles.sheet}
    >
      <AskAboutDraft draft={draft} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
        {parts.map(part => (
          <View key={part} style={styles.block}>
            <View>
              <Text style={styles.kind} text={words[part].label} />
              <Text preset="App/Heading/H3" style={styles.centred} text={names[part]} />
            </View>
            <RatingView
              label={words[part].label}
              rating={draft[part].rating}
              ratingLabels={ratingLabels}
              setRating={rating => change(part, { rating })}
            />
            <TextInputGrowing
              aria-label={words[part].hint}
              placeholder={`${words[part].hint} (không bắt buộc)`}
              minHeight={90}
              value={draft[part].description}
              onChangeText={description => change(part, { description })}
              style={styles.input}
            />
          </View>
        ))}
        <View style={[styles.block, commonStyle.flexRowCenterBetween]}>
          <Text text="Đánh giá ẩn danh" />
          <Toggles
            aria-label="Ẩn danh"
            active={draft.isHidden}
            disabled={isChange}
            onChange={isHidden => onChange(old => ({ ...old, isHidden }))}
          />
        </View>
      </ScrollView>
      <SheetFooter>
        <Button
          text="Gửi đánh giá"
          disabled={!draft[parts[0] ?? 'subject'].rating}
          isLoading={isBusy}
          onPress={onSend}
        />
      </SheetFooter>
    </Sheet>
  )
}

/** It exists from opening to closing: whatever was changed since then is asked about. */
function AskAboutDraft({ draft }: { draft: RatingDraft }) {
  const [first] = useState(draft)
  return <AskBeforeClosing when={draft !== first} />
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: colors.background.secondary },
  header: { borderBottomWidth: 1, borderBottomColor: '#E8EAED' },
  body: { gap: 12, padding: 16, paddingBottom: 8 },
  block: { gap: 12, padding: 12, borderRadius: borderRadius.card, backgroundColor: colors.baseWhite, ...topShadow.sm },
  kind: { ...commonStyle.caption_12_Regular, textAlign: 'center', color: colors.labels.tertiary },
  centred: { textAlign: 'center' },
  input: { paddingHorizontal: 12, paddingVertical: 10, borderWidth: 1, borderColor: '#D9DCE1', borderRadius: 8 },
})
