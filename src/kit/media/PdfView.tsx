import { useEffect, useState } from 'react'
import { ActivityIndicator, Platform, StyleSheet, View } from 'react-native'
import { downloadFile, forgetFile, readPiece } from '@/core/device/media/files'
import { keptPdf } from '@/core/device/media/keptPdf'
import { nameOnDevice } from '@/core/files/files'
import { lazily } from '@/core/load/lazily'
import { useEndedPage } from '../html/useEndedPage'
import { StateView } from '../states/StateView'
import { colors, commonStyle } from '../tokens'
import type { PdfMark } from './PdfPages'

const NoReader = ({ retry }: { retry?: () => void }) =>
  retry && (
    <View style={styles.over}>
      <Failed onRetry={retry} />
    </View>
  )
const PdfPages = lazily(() => import('./PdfPages'), NoReader)

type PdfViewProps = {
  url: string
  /** What the file is called on the device. */
  name?: string
  /** The name under which it stays on a phone for the next time. */
  keptAs?: string
  /** The one to scroll to, from 1. */
  page?: number
  /** Boxes drawn over the pages. */
  marks?: PdfMark[]
  onPressMark?: (id: string) => void
  onOpened?: () => void
  /** How far the pages have been scrolled, told for the first 50 points. */
  onScroll?: (offset: number) => void
}

/** The pages of a stored PDF file, as high as its parent: `<PdfView url={file.url} name={file.name} />`. */
export function PdfView(props: PdfViewProps) {
  const { drawing, endings } = useEndedPage()
  return <OneFile key={`${drawing} ${props.url}`} {...props} endings={endings} />
}

type OneFileProps = PdfViewProps & Pick<ReturnType<typeof useEndedPage>, 'endings'>

function OneFile({ url, name, keptAs, page, marks, onPressMark, onOpened, onScroll, endings }: OneFileProps) {
  const [state, setState] = useState<'opening' | 'open' | 'failed'>('opening')
  const bring = () => {
    const file = keptAs ? keptPdf(url, keptAs) : downloadFile(url, nameOnDevice(name))
    file.catch(() => {})
    return file
  }
  // The first time the file comes side by side with its reader, which is large. After a failure it is asked for anew.
  const [brought] = useState(() => ({ file: url ? bring() : undefined, isNew: true }))
  const forget = () => brought.file?.then(keptAs && Platform.OS !== 'web' ? undefined : forgetFile).catch(() => {})
  useEffect(() => () => void forget(), [])
  const read = async (start: number) => {
    if (!start && !brought.isNew) {
      forget()
      brought.file = bring()
    }
    brought.isNew = false
    return readPiece(await brought.file!, start)
  }
  if (!url) return <StateView icon="file_other" title="Tài liệu chưa có tệp" />
  if (state === 'failed') return <Failed onRetry={() => setState('opening')} />
  return (
    <View style={styles.pages}>
      {state === 'opening' && (
        <View style={[StyleSheet.absoluteFill, commonStyle.center]}>
          <ActivityIndicator aria-label="Đang mở tài liệu" size="large" color={colors.blue} />
        </View>
      )}
      <PdfPages
        read={read}
        page={page}
        // The web view of an iPhone would trip over a quotation mark in what the page begins with.
        marks={state === 'open' ? marks : undefined}
        onOpened={async () => {
          setState('open')
          onOpened?.()
        }}
        onFailed={async () => setState('failed')}
        onPressMark={onPressMark && (async id => onPressMark(id))}
        onScroll={async offset => onScroll?.(offset)}
        // On iOS Expo's own web view doesn't let the page read the decoders beside it. On Android the other one gives
        // the page too late what it begins with.
        dom={{ ...endings, useExpoDOMWebView: Platform.OS === 'android', style: { backgroundColor: 'transparent' } }}
      />
    </View>
  )
}

const Failed = ({ onRetry }: { onRetry: () => void }) => (
  <StateView title="Chưa mở được tài liệu" failure={{ message: '' }} onRetry={onRetry} />
)

const styles = StyleSheet.create({
  pages: { flex: 1, backgroundColor: colors.background.secondary },
  over: { position: 'absolute', inset: 0 },
})
