import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { pickDocuments } from '@/core/device/media/documents'
import type { LocalFile } from '@/core/device/media/files'
import type { PhotoKind } from '@/core/device/media/photoLibrary'
import { ToastShow } from '@/core/messages/toast'
import { CornerButton } from '@/kit/buttons/CornerButton'
import { Icon } from '@/kit/icons/Icon'
import { PhotoPicker } from '@/kit/media/PhotoPicker'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { DocumentItem } from '@/services/ic/documents'
import { type SortOption, sortListData } from '../library/sorting'
import { EModalScreen } from '../modes'
import { clashesOf, fitsSize, mostMegabytes, pickedDocument, pickedPhotos, pickedShot, replaceText } from './picked'
import { TakePicture } from './TakePicture'
import type { Uploads } from './useUploads'

type ButtonCreateProps = {
  /** The folder that is shown, "main" for the drive's own. */
  parentId: string
  /** What it holds. */
  listDoc: DocumentItem[]
  /** The order in which that stands there. */
  sort: SortOption
  uploads: Uploads
}

type Shown = 'menu' | 'sources' | 'library' | 'camera' | PhotoKind

/** What an administrator can add to the folder. */
export function ButtonCreate({ parentId, listDoc, sort, uploads: { postFileMulti } }: ButtonCreateProps) {
  const [shown, setShown] = useState<Shown>()
  const close = () => setShown(undefined)
  /** They wait until it is known whether they may replace these, and nothing that has come since. */
  const [pending, setPending] = useState<{ files: LocalFile[]; clashes: DocumentItem[] }>()

  const upload = async (files: LocalFile[]) => {
    if (!files.length) return
    const clashes = sortListData(clashesOf(listDoc, files), sort.key, sort.direction)
    if (!(await fitsSize(files))) {
      ToastShow('error', `Dung lượng tải lên không được vượt quá ${mostMegabytes} MB.`)
    } else if (clashes.length) setPending({ files, clashes })
    else postFileMulti(files, [])
  }
  const handleUploadFile = async () => {
    const [file] = await pickDocuments({ type: '*/*', multiple: false }).catch(() => [])
    if (file) upload([pickedDocument(file)])
  }
  const create = (typeModal: EModalScreen) => open('ModalScreenDocument', { typeModal, parentId })
  return (
    <>
      <CornerButton label="Thêm vào thư mục" onPress={() => setShown('menu')}>
        <View style={styles.add}>
          <Icon name="plus" size={24} color={colors.baseWhite} />
        </View>
      </CornerButton>
      <OptionSheet
        isOpen={shown === 'menu'}
        onClose={close}
        title="Thêm vào thư mục"
        options={[
          { title: 'Tải lên', icon: 'upload_cloud', onPress: () => setShown('sources') },
          { title: 'Tạo thư mục', icon: 'folder_plus', onPress: () => create(EModalScreen.createFolder) },
          { title: 'Tạo liên kết', icon: 'link_01', onPress: () => create(EModalScreen.createLink) },
          { title: 'Chụp ảnh, quay phim', icon: 'camera', onPress: () => setShown('camera') },
        ]}
      />
      <OptionSheet
        isOpen={shown === 'sources'}
        onClose={close}
        title="Tải lên"
        options={[
          { title: 'Ảnh và video trong thư viện', icon: 'image', onPress: () => setShown('library') },
          { title: 'Tệp trên thiết bị', icon: 'file', onPress: handleUploadFile },
        ]}
      />
      <OptionSheet
        isOpen={shown === 'camera'}
        onClose={close}
        title="Chụp ảnh, quay phim"
        options={[
          { title: 'Chụp ảnh', icon: 'camera', onPress: () => setShown('photo') },
          { title: 'Quay phim', icon: 'video_recorder', onPress: () => setShown('video') },
        ]}
      />
      {shown === 'library' && (
        <PhotoPicker
          isMultiple
          isLibraryOnly
          kinds={['photo', 'video']}
          onClose={close}
          onChoose={items => upload(pickedPhotos(items))}
        />
      )}
      {(shown === 'photo' || shown === 'video') && (
        <TakePicture
          kind={shown}
          onClose={close}
          onTaken={shot => {
            close()
            upload([pickedShot(shot)])
          }}
        />
      )}
      <ConfirmSheet
        isOpen={!!pending}
        onClose={() => setPending(undefined)}
        title="Thay thế mục hiện có?"
        text={pending && replaceText(pending.clashes)}
        confirmText="Thay thế"
        onConfirm={() =>
          pending &&
          postFileMulti(
            pending.files,
            pending.clashes.map(({ name }) => name),
          )
        }
      />
    </>
  )
}

const styles = StyleSheet.create({
  add: { ...commonStyle.center, width: 48, height: 48, borderRadius: 24, backgroundColor: colors.blue },
})
