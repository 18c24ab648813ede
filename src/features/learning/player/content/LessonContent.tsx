import { memo } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { usePreventScreenCapture } from '@/core/device/screen/display'
import { settings } from '@/core/settings'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { Attachment } from '@/kit/media/Attachment'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { getNameImage } from '@/services/avatars'
import { ELessonContentType as Kind } from '@/services/ic/learning/codes'
import type { Lesson } from '@/services/ic/learning/subject'
import { LessonVideo, SoundPlayerCustom } from './Players'
import { addressOf, isOfficeFile, isPdf } from './sources'
import { ViewPdf, ViewPdfDevelop } from './ViewPdf'
import { WebViewer } from './WebViewer'

const PdfLesson = settings.isProduction ? ViewPdf : ViewPdfDevelop

/** What fills the page and scrolls by itself. */
function readerOf(contentType: number | undefined, url: string) {
  if (contentType === Kind.pdf) return <PdfLesson url={url} />
  if (contentType !== Kind.powerpoint || isOfficeFile(url)) return undefined
  return isPdf(url) ? <ViewPdf url={url} /> : <WebViewer url={url} />
}

type LessonContentProps = { lesson?: Lesson | null; description?: string }

export const LessonContent = memo(function LessonContent({ lesson, description }: LessonContentProps) {
  usePreventScreenCapture()
  const { contentType, content } = lesson ?? {}
  const url = addressOf(lesson?.url)
  const reader = url && readerOf(contentType, url)
  const Played = contentType === Kind.video ? LessonVideo : contentType === Kind.sound ? SoundPlayerCustom : undefined
  const files = [
    ...(url && !reader && !Played ? [{ url, name: getNameImage(url) }] : []),
    ...(lesson?.attachments ?? []),
  ]
  const words = !!(description || content || files.length) && (
    <View style={styles.words}>
      {!!description && <Text color={colors.text.secondary} text={description} />}
      {!!content && <SafeHtml html={content} />}
      <Attachment attachments={files} padding={0} />
    </View>
  )
  if (!url && !words) return <StateView icon="book_open" title="Bài học chưa có nội dung" />
  return (
    <>
      {reader}
      {(words || !reader) && (
        // Android would move the page, and the film with it, when people tap a text that is partly out of sight.
        <ScrollView scrollsChildToFocus={false} tabIndex={0} style={!!reader && styles.beneath}>
          {url && Played && <Played url={url} />}
          {words}
        </ScrollView>
      )}
    </>
  )
})

const styles = StyleSheet.create({
  words: { gap: 12, padding: 16 },
  beneath: { flexGrow: 0, maxHeight: '22%', borderTopWidth: 1, borderTopColor: colors.separator.opaque },
})
