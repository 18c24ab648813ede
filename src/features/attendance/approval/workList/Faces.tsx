import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { downloadFile, forgetFile } from '@/core/device/media/files'
import { Pressable } from '@/kit/buttons/Pressable'
import { MediaViewer } from '@/kit/media/MediaViewer'
import { NextTry } from '@/kit/media/NextTry'
import { Picture } from '@/kit/media/Picture'
import { Fact } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { resizeLinkImg } from '@/services/avatars'
import type { CheckedFace } from '@/services/hr/attendance/timekeeping'

/**
 * The device's own copy of a photo, deleted when it leaves the screen: shown by its address, somebody's face would
 * stay in the picture cache. `uri` is undefined while it comes, null when neither address gave it.
 */
function usePrivatePhoto(address: string | undefined, fallback?: string) {
  const [uri, setUri] = useState<string | null>()
  const [tries, setTries] = useState(0)
  useEffect(() => {
    if (!address) return
    let isGone = false
    const download = (from: string) => downloadFile(from, 'face.jpg')
    const copy = download(address)
      .catch(() => (fallback ? download(fallback) : null))
      .catch(() => null)
    copy.then(made => isGone || setUri(made))
    return () => {
      isGone = true
      setUri(undefined)
      copy.then(made => made && forgetFile(made))
    }
  }, [address, fallback, tries])
  return { uri, tries, onDue: () => setTries(tries + 1) }
}

/** The photos of the two checks, and the enrolled face to compare them with. */
export default function Faces({ faceIn, faceOut }: { faceIn?: CheckedFace; faceOut?: CheckedFace }) {
  const enrolled = faceIn?.originalImage || faceOut?.originalImage
  const checks = [
    { address: faceIn?.url, ...usePrivatePhoto(faceIn?.url), name: 'Chấm vào' },
    { address: faceOut?.url, ...usePrivatePhoto(faceOut?.url), name: 'Chấm ra' },
  ].filter(({ address }) => address)
  const own = usePrivatePhoto(resizeLinkImg(enrolled), enrolled)
  return (
    <>
      {checks.length > 0 && <FaceRow label="Nhận diện khuôn mặt" faces={checks} />}
      {!!enrolled && <FaceRow label="Khuôn mặt thiết lập" faces={[own]} />}
    </>
  )
}

type FaceRowProps = { label: string; faces: (ReturnType<typeof usePrivatePhoto> & { name?: string })[] }

function FaceRow({ label, faces }: FaceRowProps) {
  const [shown, setShown] = useState<string>()
  const items = faces.flatMap(({ uri, name = label }) => (uri ? { url: uri, name } : []))
  return (
    <Fact isBeside label={label}>
      <View style={styles.faces}>
        {faces.map(({ uri, name, ...next }) => (
          <Pressable
            key={name ?? label}
            aria-label={name ?? label}
            disabled={!uri}
            onPress={() => setShown(name ?? label)}
            style={styles.face}
          >
            {uri !== undefined && <Picture from={[uri]} style={StyleSheet.absoluteFill} />}
            {uri === null && <NextTry {...next} />}
            {!!name && (
              <Text preset="App/Caption/10 - Semi Bold" color={colors.baseWhite} style={styles.caption} text={name} />
            )}
          </Pressable>
        ))}
      </View>
      {!!shown && (
        <MediaViewer
          items={items}
          index={items.findIndex(({ name }) => name === shown)}
          onClose={() => setShown(undefined)}
        />
      )}
    </Fact>
  )
}

const styles = StyleSheet.create({
  faces: { flexDirection: 'row', gap: 6, marginLeft: 'auto' },
  face: { width: 67, height: 67, borderRadius: 8, overflow: 'hidden', backgroundColor: colors.gray20 },
  caption: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    textAlign: 'center',
    backgroundColor: colors.rgba.labels,
  },
})
