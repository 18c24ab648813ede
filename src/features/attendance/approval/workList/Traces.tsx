import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { MediaViewer } from '@/kit/media/MediaViewer'
import { Picture } from '@/kit/media/Picture'
import { InformationRow } from '@/kit/page/InformationRow'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { resizeLinkImg } from '@/services/avatars'
import { checkLocationTimeKeeping } from '@/services/hr/attendance/outsideIp'
import type { CheckedFace, Trace } from '@/services/hr/attendance/timekeeping'
import type { ApprovalData } from '../useApprovalData'

type Check = { trace?: Trace<CheckedFace | string> | null; reason?: string | null; note?: string | null }
type TracesProps = { checkIn: Check; checkOut: Check; listIp: ApprovalData['listIp']; departmentId?: number }

function parseCheckInFace({ trace }: Check): CheckedFace | undefined {
  try {
    return typeof trace?.checkInFace === 'string' ? JSON.parse(trace.checkInFace) : trace?.checkInFace
  } catch {
    return undefined
  }
}

/** From where somebody clocked in and out, why, and with which face. */
export function Traces({ checkIn, checkOut, listIp, departmentId }: TracesProps) {
  const address = (label: string, { trace }: Check) =>
    !!trace?.ipAddress && (
      <InformationRow label={label}>
        <View style={styles.address}>
          <Text selectable style={styles.value} text={trace.ipAddress} />
          {checkLocationTimeKeeping(listIp, trace, departmentId) && (
            <Text preset="App/Caption/12 - Regular" color="#987127" text="Địa chỉ IP/ vị trí không hợp lệ " />
          )}
        </View>
      </InformationRow>
    )
  const words = (reasonLabel: string, noteLabel: string, { trace, reason, note }: Check) => (
    <>
      {!!reason && <InformationRow label={trace?.ipAddress ? `${reasonLabel}\nngoài IP` : reasonLabel} text={reason} />}
      {!!note && <InformationRow label={noteLabel} text={note} />}
    </>
  )
  const [faceIn, faceOut] = [checkIn, checkOut].map(parseCheckInFace)
  const enrolled = faceIn?.originalImage || faceOut?.originalImage
  return (
    <>
      {address('IP chấm vào', checkIn)}
      {address('IP chấm kết thúc', checkOut)}
      {words('Lý do chấm vào ca ', 'Ghi chú chấm vào', checkIn)}
      {words('Lý do chấm kết thúc ca ', 'Ghi chú chấm ra', checkOut)}
      <Faces
        label="Nhận diện khuôn mặt"
        faces={[
          { url: faceIn?.url, name: 'Chấm vào' },
          { url: faceOut?.url, name: 'Chấm ra' },
        ]}
      />
      <Faces label="Khuôn mặt thiết lập" faces={[{ url: enrolled, small: resizeLinkImg(enrolled) }]} />
    </>
  )
}

function Faces({ label, faces }: { label: string; faces: { url?: string; small?: string; name?: string }[] }) {
  const [shown, setShown] = useState<number>()
  const taken = faces.flatMap(({ url, ...face }) => (url ? [{ url, ...face }] : []))
  if (!taken.length) return null
  return (
    <InformationRow label={label}>
      <View style={styles.faces}>
        {taken.map(({ url, small, name }, index) => (
          <Pressable key={name ?? label} aria-label={name ?? label} onPress={() => setShown(index)} style={styles.face}>
            <Picture from={[small, url]} style={StyleSheet.absoluteFill} />
            {!!name && (
              <Text preset="App/Caption/10 - Semi Bold" color={colors.baseWhite} style={styles.caption} text={name} />
            )}
          </Pressable>
        ))}
      </View>
      {shown !== undefined && (
        <MediaViewer
          items={taken.map(({ url, name }) => ({ url, name: name ?? label }))}
          index={shown}
          onClose={() => setShown(undefined)}
        />
      )}
    </InformationRow>
  )
}

const styles = StyleSheet.create({
  address: { alignItems: 'flex-end', marginLeft: 'auto' },
  value: { fontWeight: '500' },
  faces: { flexDirection: 'row', gap: 6, marginLeft: 'auto' },
  face: { width: 67, height: 67, borderRadius: 8, overflow: 'hidden' },
  caption: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    textAlign: 'center',
    backgroundColor: colors.rgba.labels,
  },
})
