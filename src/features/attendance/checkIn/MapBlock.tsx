import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { Icon } from '@/kit/icons/Icon'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { WebFrame } from '@/kit/page/WebFrame'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { getUriMap } from '@/services/checkInMap'
import type { CheckInStatus } from '@/services/hr/attendance/checkIn'
import { type DevicePosition, useSteadyPlace } from './usePosition'

type MapBlockProps = { record: CheckInStatus; position: DevicePosition; isLoading: boolean }

const caption = 'App/Caption/12 - Regular'

/** A browser knows no addresses, and shows the degrees. */
const placeText = ({ address, locationString }: DevicePosition) =>
  address ||
  locationString
    .split(';')
    .map(degrees => Number(degrees).toFixed(5))
    .join(', ')

/** The department and the user on a small map, with what is missing of either. */
export function MapBlock({ record, position, isLoading }: MapBlockProps) {
  const { depLocations, tolerate, isLocation } = record
  const { locationString, isLocating, isRefused } = position
  const [isBannerClosed, setIsBannerClosed] = useState(false)
  useNoSecondTap(isBannerClosed)
  const address = getUriMap(depLocations, useSteadyPlace(locationString), tolerate, false, true)
  const openMap = (isShowGuildline: boolean) =>
    open('MapView', { depLocation: depLocations, tolerance: tolerate, location: locationString, isShowGuildline })
  return (
    <View style={styles.map}>
      <View style={styles.page}>
        <WebFrame address={address} />
      </View>
      <Pressable aria-label="Mở bản đồ" onPress={() => openMap(false)} style={StyleSheet.absoluteFill} />
      <View style={styles.banners}>
        {!depLocations && !isLoading && !isBannerClosed && (
          <View style={styles.banner}>
            <Text
              preset={caption}
              style={styles.text}
              text="Đơn vị bạn chọn để chấm công chưa được thiết lập vị trí. "
            />
            <Pressable aria-label="Đóng thông báo" onPress={() => setIsBannerClosed(true)}>
              {Svg_v2.icon_close_modal(20)}
            </Pressable>
          </View>
        )}
        {isLocation && !isLocating && !locationString && (
          <View style={styles.banner}>
            <Text
              preset={caption}
              style={styles.text}
              text={isRefused ? 'Quorvane không có quyền truy cập vị trí của bạn' : 'Chưa xác định được vị trí của bạn'}
            />
            <Button text="Hướng dẫn" size="32" hierarchy="secondary-color" onPress={() => openMap(true)} />
          </View>
        )}
        {(isLocating || !!locationString) && (
          <View style={styles.place}>
            <Icon name="marker_pin" size={14} color={colors.blue} />
            <Text
              preset={caption}
              numberOfLines={1}
              style={styles.address}
              text={isLocating ? 'Đang xác định vị trí…' : placeText(position)}
            />
          </View>
        )}
      </View>
    </View>
  )
}

const white = { ...commonStyle.rowCenter, borderRadius: borderRadius.element, backgroundColor: colors.baseWhite }
const styles = StyleSheet.create({
  map: { height: 160, borderRadius: borderRadius.card, overflow: 'hidden', backgroundColor: colors.gray20 },
  page: { flex: 1, pointerEvents: 'none' },
  banners: { position: 'absolute', left: 8, right: 8, bottom: 8, gap: 6, pointerEvents: 'box-none' },
  banner: { ...white, gap: 8, paddingVertical: 6, paddingHorizontal: 10 },
  text: { flex: 1 },
  place: { ...white, alignSelf: 'flex-start', maxWidth: '100%', gap: 4, paddingVertical: 2, paddingHorizontal: 6 },
  address: { flexShrink: 1 },
})
