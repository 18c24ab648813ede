/*
 * Shows a list of files page by page and lets people share, copy, open, download or delete them.
 * The viewer works on its own copy of the list and its own page, taken from the owner's props and
 * then changed here by turning and deleting. Each change is made in that state first and reported
 * to the owner afterwards. Images are left to `MediaViewer`, videos get a player, and other kinds
 * get a card whose button leads to an online viewer or to `openFile`.
 */
import { setStringAsync } from 'expo-clipboard'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { shareText } from '@/core/device/media/share'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { MediaViewer } from '@/kit/media/MediaViewer'
import { openFile } from '@/kit/media/openFile'
import { BarButton } from '@/kit/page/TopBar'
import { colors, commonStyle } from '@/kit/people/card/theme'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { Text } from '@/kit/text/Text'
import { useFollowed } from '@/kit/useFollowed'
import { FileHandler } from '@/services/files/fileHandlers'
import { ViewPreview } from '../../kit/camera/ViewPreview'
import { WebviewModal } from '../WebviewModal'
import { getNameIcon, kindOf, type PreviewFile, viewerOf } from './fileKinds'

type FilePreviewProps = {
  files?: PreviewFile[]
  /** It opens and closes when this changes, and closes by itself too. */
  show?: boolean
  /** The page to open on. */
  index?: number
  canDownload?: boolean
  canDelete?: boolean
  flipThreshold?: number
  onChangeIndex?: (index: number) => void
  /**
   * Called for each deletion, the last one included, with the place the file had before it went
   * and the files that remain.
   */
  onDeleteFile?: (file: PreviewFile, index: number, left: PreviewFile[]) => void
  onOpenFile?: (file: PreviewFile) => void
  onClose?: () => void
  /** Without these three the viewer does it itself. */
  onDownloadFile?: (file: PreviewFile) => void
  onShare?: (file: PreviewFile) => void
  onCopy?: (file: PreviewFile) => void
}

/**
 * `list` may be shorter than the owner's `files` until the owner takes over a deletion; `page`
 * counts within `list`.
 */
type Shown = { show: boolean; list: PreviewFile[]; page: number }

const viewerLook = { background: colors.gray90, closeIcon: 'chevron_left', closeColor: colors.text.white } as const

/**
 * The message waits for the clipboard, so a failed copy does not announce success.
 */
const copyAddress = async ({ url }: PreviewFile) => {
  await setStringAsync(url)
  ToastShow('success', 'Đã sao chép đường dẫn.')
}

/** Attached files on the whole screen, one on each page. A finger that rests on one brings up what can be done with it. */
export function FilePreview({
  files = [],
  show = false,
  index = 0,
  canDownload,
  canDelete,
  flipThreshold,
  onChangeIndex,
  onDeleteFile,
  onOpenFile,
  onClose,
  onDownloadFile = FileHandler.downloadItem,
  onShare = ({ url, name }) => shareText(url, name),
  onCopy = copyAddress,
}: FilePreviewProps) {
  // Kept apart from `show`, so that the viewer can close even when the owner leaves `show` as it
  // is.
  const [isOpen, setIsOpen] = useFollowed(show, Boolean)
  // The owner may hand over a new list with the same files each time it draws, and after a deletion those that are left.
  const [shown, setShown] = useFollowed(`${show} ${JSON.stringify(files)}`, (_, own?: Shown) =>
    own?.show === show && JSON.stringify(own.list) === JSON.stringify(files)
      ? own
      : { show, list: files, page: Math.max(0, index) },
  )
  // If the owner answers a deletion with exactly the files that are left, the texts match and the
  // page survives. Any other list, or a new `show`, begins again at `index`. `index` is not part
  // of the followed text, so a change to it alone does not turn the page.
  const { list, page } = shown
  const [sheet, setSheet] = useState<'menu' | 'delete'>()
  const [document, setDocument] = useState<PreviewFile>()
  // Undefined for an empty list or an `index` past its end; nothing is drawn then.
  const file = list[page]

  const close = () => {
    setIsOpen(false)
    onClose?.()
  }
  const turn = (next: number) => {
    setShown({ ...shown, page: next })
    onChangeIndex?.(next)
  }
  // Documents with an online viewer open in the `WebviewModal` below, other files go to
  // `openFile`. The owner hears of both.
  const open = (wanted: PreviewFile) => {
    if (viewerOf(wanted)) setDocument(wanted)
    else openFile(wanted.url)
    onOpenFile?.(wanted)
  }
  const remove = () => {
    if (!file) return
    // Goes by place, since two files may have the same name or even be equal throughout.
    const left = list.filter((_, place) => place !== page)
    // The page stays, so the following file moves up into it, unless the last one went: page 2 of
    // three files becomes min(2, 1) = 1. With no file left, min(0, -1) = -1 is raised to 0.
    const next = Math.max(0, Math.min(page, left.length - 1))
    setShown({ ...shown, list: left, page: next })
    // Silent when the number stays the same, although another file now stands on that page.
    if (next !== page) onChangeIndex?.(next)
    onDeleteFile?.(file, page, left)
    // Comes after `onDeleteFile`, so the owner has the empty list before it is told of the
    // closing.
    if (!left.length) close()
  }
  // Must stay below the hooks, which have to run in the same order on every draw.
  if (!isOpen || !file) return null

  // Ties an action to the file on the current page, so that the bar and the menu can share the
  // same handlers.
  const act = (what: (one: PreviewFile) => unknown) => () => what(file)
  return (
    <>
      <MediaViewer
        // A shorter list begins on the page that is now shown.
        key={list.length}
        items={list}
        index={page}
        look={viewerLook}
        flipThreshold={flipThreshold}
        onPage={turn}
        onHold={() => setSheet('menu')}
        onClose={close}
        right={
          <>
            {canDownload && (
              <BarButton
                icon="download"
                size={36}
                color={colors.text.white}
                aria-label="Tải xuống"
                onPress={act(onDownloadFile)}
              />
            )}
            {canDelete && (
              <BarButton icon="trash" size={36} color={colors.text.white} aria-label="Xóa" onPress={remove} />
            )}
          </>
        }
        renderPage={(_, place, isCurrent) => {
          // `place` counts in `list`, the same array that `items` gets, so there is a file for it.
          const one = list[place]!
          const kind = kindOf(one)
          if (kind === 'image') return undefined
          // Only the current page gets a player; a video on a neighbouring page draws nothing.
          if (kind === 'video') return isCurrent && <ViewPreview uri={one.url} containerStyle={styles.video} />
          return <FileCard file={one} onOpen={() => open(one)} />
        }}
      />
      <OptionSheet
        isOpen={sheet === 'menu'}
        onClose={() => setSheet(undefined)}
        title={file.name}
        options={[
          canDownload && { icon: 'download', title: 'Tải xuống', onPress: act(onDownloadFile) },
          { icon: 'share', title: 'Chia sẻ', onPress: act(onShare) },
          { icon: 'copy', title: 'Sao chép', onPress: act(onCopy) },
          canDelete && {
            icon: 'trash',
            title: 'Xóa',
            color: colors.text.negative,
            // The menu asks first: `remove` runs from the `ConfirmSheet`. `sheet` holds one value,
            // so the menu and the question are never both open.
            onPress: () => setSheet('delete'),
          },
        ]}
      />
      <ConfirmSheet
        isOpen={sheet === 'delete'}
        onClose={() => setSheet(undefined)}
        title="Xoá ảnh"
        text="Bạn có chắc chắn muốn xoá ảnh này?"
        confirmText="Xóa"
        isDestructive
        onConfirm={remove}
      />
      <WebviewModal
        show={!!document}
        uri={document && viewerOf(document)}
        title={document?.name}
        onClose={() => setDocument(undefined)}
      />
    </>
  )
}

/**
 * The page of a file that is neither image nor video. A kind without an icon of its own gets
 * `file_other`.
 */
const FileCard = ({ file, onOpen }: { file: PreviewFile; onOpen: () => void }) => (
  <View style={styles.file}>
    <Icon name={getNameIcon(kindOf(file))} size={64} color={colors.text.white} />
    <Text preset="App/Body/14 - Semi Bold" color={colors.text.white} style={styles.name} text={file.name} />
    <Button text="Mở" size="40" hierarchy="secondary-gray" onPress={onOpen} style={styles.open} />
  </View>
)

const styles = StyleSheet.create({
  video: { alignSelf: 'stretch' },
  file: { ...commonStyle.center, gap: 12, margin: 16 },
  name: { textAlign: 'center' },
  open: { width: 100, marginTop: 16 },
})
