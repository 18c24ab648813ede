import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { ActivityIndicator, Animated, Image, Platform, StyleSheet, View } from 'react-native'
import { onKey } from '@/core/device/screen/keys'
import type { IconName } from '../icons/Icon'
import { Motion } from '../Motion'
import { LightBar } from '../page/LightBar'
import { BarButton, TopBar } from '../page/TopBar'
import { Overlay } from '../sheets/Overlay'
import { Text } from '../text/Text'
import { colors, commonStyle, dimensions } from '../tokens'
import { useInsets } from '../useInsets'
import { addressOf, kindOf, type MediaItem, titleOf } from './mediaItem'
import { NextTry } from './NextTry'
import { usePages } from './usePages'
import { VideoPlayer } from './VideoPlayer'

const usualLook = { background: '#000000', closeIcon: 'x_close' as IconName, closeColor: '#9CA7B2' }

type MediaViewerProps = {
  /** Photos and videos. */
  items: MediaItem[]
  /** The first one to show. */
  index?: number
  /** The cross, a swipe down, the back button or Escape asks for it. */
  onClose: () => void
  look?: typeof usualLook
  /** At the right end of the bar. */
  right?: ReactNode
  onPage?: (page: number) => void
  /** A finger rests on a page. */
  onHold?: () => void
  /** How far a slow drag goes before it turns the page. */
  flipThreshold?: number
  /** Draws what is neither a photo nor a video; gives nothing for those. */
  renderPage?: (item: MediaItem, index: number, isCurrent: boolean) => ReactNode
}

const rising = {
  '0%': { transform: [{ translateY: dimensions.windowHeight }] },
  '100%': { transform: [{ translateY: 0 }] },
}

/** Photos and videos on the whole screen: `{shown !== undefined && <MediaViewer items={files} index={shown} … />}`. */
export function MediaViewer({
  items,
  index = 0,
  onClose,
  look = usualLook,
  right,
  onPage,
  onHold,
  flipThreshold,
  renderPage,
}: MediaViewerProps) {
  const insets = useInsets()
  const [wanted, setPage] = useState(index)
  const page = Math.max(0, Math.min(wanted, items.length - 1))
  const { strip, fall, handlers, measure, goTo, pageAt } = usePages({
    count: items.length,
    page,
    onPage: next => {
      setPage(next)
      onPage?.(next)
    },
    onClose,
    onHold,
    flipThreshold,
  })
  const turnByKey = useEffectEvent((key: string) => {
    const by = key === 'ArrowLeft' ? -1 : key === 'ArrowRight' ? 1 : 0
    if (by && items[page + by]) goTo(page + by)
  })
  useEffect(() => onKey(key => turnByKey(key)), [])
  const turn = (by: number, icon: 'chevron_left' | 'chevron_right', label: string) =>
    items[page + by] && (
      <BarButton icon={icon} aria-label={label} color={colors.baseWhite} onPress={() => goTo(page + by)} />
    )

  return (
    <Overlay label="Xem ảnh" onClose={onClose} shade={{ backgroundColor: look.background }}>
      <LightBar />
      <Motion frames={rising} duration={250} style={styles.page}>
        <View style={[styles.page, { paddingTop: insets.top }]}>
          <TopBar
            side={70}
            style={{ paddingLeft: insets.left, paddingRight: insets.right }}
            left={<BarButton icon={look.closeIcon} aria-label="Đóng" color={look.closeColor} onPress={onClose} />}
            title={
              items.length > 1 && (
                <View style={commonStyle.rowCenter}>
                  <View style={styles.side}>{turn(-1, 'chevron_left', 'Ảnh trước')}</View>
                  <Text
                    color={colors.baseWhite}
                    style={commonStyle.evenDigits}
                    text={`${page + 1} / ${items.length}`}
                  />
                  <View style={styles.side}>{turn(1, 'chevron_right', 'Ảnh sau')}</View>
                </View>
              )
            }
            right={right}
          />
          <View {...handlers} onLayout={measure} style={styles.window}>
            <Animated.View style={[styles.strip, { transform: [{ translateX: strip }, { translateY: fall }] }]}>
              {items.map(
                (item, place) =>
                  Math.abs(place - page) < 2 && (
                    <Animated.View
                      key={place}
                      aria-hidden={place !== page}
                      style={[styles.item, { left: `${place * 100}%` }, pageAt(place).style]}
                    >
                      {renderPage?.(item, place, place === page) ?? (
                        <Page
                          item={item}
                          isCurrent={place === page}
                          onSize={(width, height) => {
                            pageAt(place).size = { width, height }
                          }}
                        />
                      )}
                    </Animated.View>
                  ),
              )}
            </Animated.View>
          </View>
        </View>
      </Motion>
    </Overlay>
  )
}

type PageProps = { item: MediaItem; isCurrent: boolean; onSize: (width: number, height: number) => void }

function Page({ item, isCurrent, onSize }: PageProps) {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading')
  const [tries, setTries] = useState(0)
  const uri = addressOf(item)
  if (kindOf(item) === 'video') return isCurrent && <VideoPlayer uri={uri} style={StyleSheet.absoluteFill} />
  return (
    <>
      {state === 'loading' && <ActivityIndicator size="large" color={colors.baseWhite} accessibilityLabel="Đang tải" />}
      {state === 'failed' ? (
        <>
          <Text color={colors.baseWhite} text="Không mở được ảnh này" />
          <NextTry
            tries={tries}
            onDue={() => {
              setTries(tries + 1)
              setState('loading')
            }}
          />
        </>
      ) : (
        <Image
          source={{ uri }}
          resizeMode="contain"
          accessible
          accessibilityLabel={titleOf(item)}
          onLoad={() => {
            setState('shown')
            Image.getSize(uri, onSize, () => {})
          }}
          onError={() => setState('failed')}
          style={StyleSheet.absoluteFill}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  side: { width: 48 },
  // Browsers would enlarge or scroll the whole page instead.
  window: { flex: 1, overflow: 'hidden', userSelect: 'none', ...(Platform.OS === 'web' && { touchAction: 'none' }) },
  strip: { flex: 1 },
  item: { ...commonStyle.center, position: 'absolute', top: 0, bottom: 0, width: '100%' },
})
