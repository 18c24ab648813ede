import { type ReactNode, useEffect, useRef, useState } from 'react'
import { type HostInstance, Image, PixelRatio, Platform, StyleSheet, View } from 'react-native'
import { captureView } from '@/core/device/media/captureView'
import { longestSide } from '@/core/device/media/media'
import { addressesAt, askPlace, currentPosition } from '@/core/device/place'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { dayjs } from '@/core/time/day'
import { pause } from '@/core/time/pause'
import { useAppState } from '@/store'
import { Button } from '../buttons/Button'
import { useNoSecondTap } from '../buttons/useNoSecondTap'
import { Icon, type IconName } from '../icons/Icon'
import { without } from '../media/mediaItem'
import { LightBar } from '../page/LightBar'
import { TopBar } from '../page/TopBar'
import { Overlay } from '../sheets/Overlay'
import { Text } from '../text/Text'
import { colors, commonStyle, dimensions } from '../tokens'
import { useInsets } from '../useInsets'
import type { Shot } from './shot'

/** Milliseconds that "Xong" waits for what is still missing. */
const patience = 5000

async function findPlace() {
  if (!(await askPlace())) return { data: '' }
  const position = await currentPosition()
  // Without a connection a phone may look for the address for long.
  const tooLate = pause(patience / 2).then(() => [])
  const [address] = await Promise.race([addressesAt(position).catch(() => []), tooLate])
  const { latitude, longitude } = position.coords
  const names = [address?.district, address?.subregion, address?.city, address?.region].filter(name => !!name)
  return { data: [...new Set(names)].join(', ') || `${latitude.toFixed(5)}, ${longitude.toFixed(5)}` }
}

const nextPhoto = (shots: Shot[], from: number) =>
  shots.findIndex(({ type }, place) => place >= from && type === 'image')

type ViewShotCustomProps = { shots: Shot[]; onDone: (shots: Shot[]) => void }

/** Writes on each new photo who took it, when and where. Videos stay as they are. */
export function ViewShotCustom({ shots, onDone }: ViewShotCustomProps) {
  const insets = useInsets()
  const photo = useRef<HostInstance>(null)
  const [taken, setTaken] = useState(shots)
  const [current, setCurrent] = useState(() => nextPhoto(shots, 0))
  const name = useAppState(state => state.app.colleague?.fullName)
  const place = useLoad(findPlace, [])
  const shot = taken[current]!
  const { size, detail } = sizeOf(shot)
  useNoSecondTap(shot)
  /** The address of the photo that is drawn, and whether the place is no longer waited for. */
  const ready = useRef({ photo: '', place: false }).current
  useEffect(() => {
    ready.place = !place.isLoading
  }, [place.isLoading])

  const goOn = (list: Shot[], from: number) => {
    const next = nextPhoto(list, from)
    if (next < 0) return onDone(list)
    setTaken(list)
    setCurrent(next)
  }
  const stamp = useAction(
    async () => {
      const isDrawn = () => ready.photo === shot.uri
      for (let waited = 0; waited < patience && !(isDrawn() && ready.place); waited += 100) await pause(100)
      // The next photo doesn't wait for it again.
      ready.place = true
      try {
        if (!isDrawn()) throw new Error('The photo is not there')
        return { uri: await captureView(photo.current!) }
      } catch {
        ToastShow('error', 'Chưa ghi được thông tin lên ảnh.')
        return { uri: shot.uri }
      }
    },
    ({ uri }) =>
      goOn(
        taken.map(other => (other === shot ? { ...shot, uri } : other)),
        current + 1,
      ),
  )
  return (
    <Overlay label="Thông tin trên ảnh" onClose={stamp} shade={styles.black}>
      <LightBar />
      <View style={{ flex: 1, paddingTop: insets.top, paddingBottom: insets.bottom }}>
        <TopBar
          side={90}
          left={
            <Button
              text="Bỏ ảnh"
              hierarchy="tertiary-gray"
              size="40"
              textStyle={styles.white}
              disabled={stamp.isBusy}
              onPress={() => goOn(without(taken, current), current)}
            />
          }
          right={<Button text="Xong" size="40" isLoading={stamp.isBusy} onPress={stamp} />}
          style={styles.bar}
        />
        <View style={commonStyle.flexCenter}>
          <View style={size}>
            <View
              style={[{ width: size.width * detail, height: size.height * detail }, scaled(1 / detail, 'top left')]}
            >
              <View ref={photo} collapsable={false} style={StyleSheet.absoluteFill}>
                <Image
                  key={shot.uri}
                  source={{ uri: shot.uri }}
                  fadeDuration={0}
                  onLoad={() => {
                    ready.photo = shot.uri
                  }}
                  style={StyleSheet.absoluteFill}
                />
                <View style={[styles.panel, { width: size.width }, scaled(detail, 'bottom left')]}>
                  <ItemInfo
                    icon={<InfoIcon name="clock" />}
                    content={<Info text={dayjs(shot.takenAt).format('HH:mm:ss DD/MM/YYYY')} />}
                  />
                  {!!name && <ItemInfo icon={<InfoIcon name="user" />} content={<Info text={name} />} />}
                  <ItemInfo
                    icon={<InfoIcon name="marker_pin" />}
                    content={<Info text={place.value || 'Chưa rõ vị trí'} />}
                  />
                </View>
              </View>
            </View>
          </View>
        </View>
      </View>
    </Overlay>
  )
}

/**
 * As large as the page allows, in the shape of the photo. A phone's picture of a view has no more pixels than that view
 * has on the screen, so it is laid out `detail` times as large, up to the size in which photos are sent.
 */
function sizeOf({ width = 3, height = 4 }: Shot) {
  const fit = Math.min(dimensions.windowWidth / width, (dimensions.windowHeight - 160) / height)
  const pixels = Math.max(width, height) * fit * PixelRatio.get()
  const detail = Platform.OS === 'web' ? 1 : Math.max(1, Math.min(longestSide, Math.max(width, height)) / pixels)
  return { size: { width: width * fit, height: height * fit }, detail }
}

const scaled = (scale: number, transformOrigin: string) => ({ transform: [{ scale }], transformOrigin })

/** An icon beside what it stands for. */
export const ItemInfo = ({ icon, content }: { icon: ReactNode; content: ReactNode }) => (
  <View style={styles.info}>
    <View style={styles.icon}>{icon}</View>
    {content}
  </View>
)
const InfoIcon = ({ name }: { name: IconName }) => <Icon name={name} size={20} color={colors.baseWhite} />
const Info = ({ text }: { text: string }) => <Text color={colors.baseWhite} style={styles.text} text={text} />

const styles = StyleSheet.create({
  black: { backgroundColor: '#000000' },
  white: { color: colors.baseWhite },
  bar: { paddingHorizontal: 8 },
  panel: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    gap: 4,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  info: { flexDirection: 'row', gap: 4 },
  icon: { width: 32, alignItems: 'center', paddingTop: 2 },
  text: { flexShrink: 1, fontSize: 16 },
})
