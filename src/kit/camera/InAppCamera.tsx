import { useEffect, useRef, useState } from 'react'
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native'
import { askMicrophone, mayUseCamera } from '@/core/device/media/camera'
import type { PhotoKind } from '@/core/device/media/photoLibrary'
import { useBackFromSettings } from '@/core/device/media/useBackFromSettings'
import { usePermissionCamera } from '@/core/device/media/usePermissionCamera'
import { useStaysOn } from '@/core/device/screen/display'
import { useAction } from '@/core/load/useAction'
import { Pressable } from '../buttons/Pressable'
import { useNoSecondTap } from '../buttons/useNoSecondTap'
import { Icon } from '../icons/Icon'
import { Motion } from '../Motion'
import { LightBar } from '../page/LightBar'
import { settingApp } from '../settingApp'
import { Overlay } from '../sheets/Overlay'
import { Text } from '../text/Text'
import { colors, commonStyle, dimensions } from '../tokens'
import { useInsets } from '../useInsets'
import { type CameraHandle, CameraView } from './CameraView'
import { CountTimeVideo } from './CountTimeVideo'
import { ShotCount } from './ShotCount'
import { type Shot, shotOf } from './shot'
import { ViewShotCustom } from './ViewShotCustom'

type InAppCameraProps = {
  /** Gets what was taken, which may be nothing, and closes the camera. */
  onDone: (shots: Shot[]) => void
  /** Goes on after the first one. */
  isMultiple?: boolean
  /** What can be taken; it begins with the first. */
  kinds?: readonly PhotoKind[]
  withBase64?: boolean
  /** The photos say who took them, when and where. */
  isStamped?: boolean
}

const previewHeight = dimensions.windowHeight - 200 - dimensions.androidNavigationHeight
const appearing = { '0%': { opacity: 0 }, '100%': { opacity: 1 } }

/** Takes photos, each looked at before it is kept, and videos. */
export function InAppCamera({
  onDone,
  isMultiple,
  kinds = ['photo', 'video'],
  withBase64 = false,
  isStamped,
}: InAppCameraProps) {
  const insets = useInsets()
  const permission = usePermissionCamera(false, false, false, previewHeight)
  const { hasPermission, isReady: isAsked, ratioAndroid, getPermissionCamera } = permission
  useBackFromSettings(isAsked && !hasPermission, mayUseCamera, getPermissionCamera)
  const camera = useRef<CameraHandle>(null)
  const [kind, setKind] = useState(kinds[0] ?? 'photo')
  const [facing, setFacing] = useState<'back' | 'front'>('back')
  const [isReady, setIsReady] = useState(false)
  const [hasSound, setHasSound] = useState(false)
  const [shots, setShots] = useState<Shot[]>([])
  /** Waits to be kept or taken again. */
  const [photo, setPhoto] = useState<Shot>()
  useNoSecondTap(photo)
  const [toStamp, setToStamp] = useState<Shot[]>()
  useEffect(() => {
    if (kind === 'video' && hasPermission) askMicrophone().then(setHasSound)
  }, [kind, hasPermission])

  const finish = (taken: Shot[]) =>
    isStamped && taken.some(({ type }) => type === 'image') ? setToStamp(taken) : onDone(taken)
  const keep = (shot: Shot) => {
    setPhoto(undefined)
    if (!isMultiple) return finish([shot])
    setShots([...shots, shot])
  }
  const takePhoto = useAction(
    () => camera.current!.takePhoto(withBase64),
    taken => setPhoto(shotOf('photo', taken)),
  )
  const takeVideo = useAction(
    () => camera.current!.takeVideo(),
    taken => keep(shotOf('video', taken)),
  )
  const isRecording = takeVideo.isBusy
  useStaysOn(isRecording)
  const isStill = !photo && !isRecording && !takePhoto.isBusy

  const shoot = () => {
    if (isRecording) camera.current?.stopVideo()
    else if (kind === 'video') takeVideo()
    else takePhoto()
  }
  const goBack = () => {
    if (photo) setPhoto(undefined)
    else if (isStill) finish(shots)
  }

  if (toStamp) return <ViewShotCustom shots={toStamp} onDone={onDone} />
  return (
    <Overlay label="Máy ảnh" onClose={goBack} shade={styles.black}>
      <LightBar />
      <Motion frames={appearing} duration={300} style={[styles.page, { paddingBottom: insets.bottom }]}>
        <View style={styles.preview}>
          {hasPermission ? (
            <CameraView
              ref={camera}
              facing={facing}
              kind={kind}
              hasSound={hasSound}
              ratio={ratioAndroid}
              onReady={setIsReady}
              style={StyleSheet.absoluteFill}
            />
          ) : (
            isAsked && (
              <Text color={colors.baseWhite} style={styles.refused} text="Bạn chưa cho phép truy cập máy ảnh" />
            )
          )}
          {photo && (
            <Image
              source={{ uri: photo.uri }}
              accessible
              accessibilityLabel="Ảnh vừa chụp"
              resizeMode="contain"
              style={[StyleSheet.absoluteFill, styles.black]}
            />
          )}
          {isRecording && (
            <View style={styles.clock}>
              <CountTimeVideo />
            </View>
          )}
        </View>
        {kinds.length > 1 && (
          <View style={styles.kinds}>
            {kinds.map(name => (
              <Pressable
                key={name}
                aria-pressed={name === kind}
                disabled={!isStill}
                onPress={() => setKind(name)}
                style={styles.kind}
              >
                <Text
                  maxFontSizeMultiplier={1.1}
                  color={name === kind ? settingApp.yellow500 : colors.baseWhite}
                  style={styles.kindName}
                  text={name === 'photo' ? 'Chụp ảnh' : 'Quay phim'}
                />
              </Pressable>
            ))}
            {isStill && (
              <Pressable
                aria-label="Đổi máy ảnh"
                onPress={() => setFacing(facing === 'back' ? 'front' : 'back')}
                style={styles.turn}
              >
                <Icon name="refresh_ccw_02" size={20} color={colors.baseWhite} />
              </Pressable>
            )}
          </View>
        )}
        <View style={styles.actions}>
          <View style={styles.action}>
            {photo ? <Word text="Chụp lại" onPress={() => setPhoto(undefined)} /> : <ShotCount count={shots.length} />}
          </View>
          <View style={styles.action}>
            {takePhoto.isBusy ? (
              <ActivityIndicator size="large" color={colors.baseWhite} accessibilityLabel="Đang chụp" />
            ) : (
              !photo && (
                <Pressable
                  aria-label={isRecording ? 'Dừng quay' : kind === 'video' ? 'Bắt đầu quay' : 'Chụp'}
                  disabled={!isReady}
                  onPress={shoot}
                  style={styles.shutter}
                >
                  <View style={[styles.core, kind === 'video' && styles.red, isRecording && styles.stop]} />
                </Pressable>
              )
            )}
          </View>
          <View style={styles.action}>
            {photo ? (
              <Word text="Chọn ảnh" onPress={() => keep(photo)} />
            ) : (
              isStill && <Word text="Kết thúc" onPress={() => finish(shots)} />
            )}
          </View>
        </View>
      </Motion>
    </Overlay>
  )
}

const Word = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Pressable onPress={onPress} style={styles.action}>
    <Text color={colors.baseWhite} style={{ fontSize: 18 }} text={text} />
  </Pressable>
)

const third = dimensions.width_32 / 3
const styles = StyleSheet.create({
  black: { backgroundColor: '#000000' },
  page: { flex: 1 },
  preview: { flexGrow: 1, flexShrink: 1, flexBasis: previewHeight, overflow: 'hidden' },
  refused: { margin: 'auto' },
  clock: { position: 'absolute', top: 50, left: 0, right: 0, alignItems: 'center' },
  kinds: { flexDirection: 'row', justifyContent: 'center', marginTop: 16 },
  kind: { ...commonStyle.center, minWidth: third, height: 40, paddingHorizontal: 4 },
  kindName: { fontSize: 18, fontWeight: '600' },
  turn: {
    ...commonStyle.center,
    position: 'absolute',
    right: 16,
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: '#1D1D1D',
  },
  actions: { flexDirection: 'row', justifyContent: 'space-between', padding: 16 },
  action: { ...commonStyle.center, width: third, height: 80 },
  shutter: {
    ...commonStyle.center,
    width: 70,
    height: 70,
    borderRadius: 35,
    borderWidth: 5,
    borderColor: colors.baseWhite,
    backgroundColor: '#0000008A',
  },
  core: { width: 50, height: 50, borderRadius: 25, backgroundColor: colors.baseWhite },
  red: { backgroundColor: settingApp.redLigth },
  stop: { width: 28, height: 28, borderRadius: 6 },
})
