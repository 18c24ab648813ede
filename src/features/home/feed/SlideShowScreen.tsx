/*
 * Shows the banners as a strip that pages sideways, moves on by itself every three seconds while a
 * flag in the store is set, and opens a pressed banner in a dialog. The outer component loads the
 * list and holds the index of the pressed banner; the strip reports a press by index, and the
 * dialog gets the address found under it. The strip's position lives in a ref that the scroll
 * handler writes and the timer reads, so scrolling causes no render.
 */
import { useEffect, useRef, useState } from 'react'
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { AsyncImage } from '@/kit/media/AsyncImage'
import { CacheImage } from '@/kit/media/CacheImage'
import { settingApp } from '@/kit/settingApp'
import { Dialog } from '@/kit/sheets/Dialog'
import { getNameImage, resizeLinkImg } from '@/services/avatars'
import { VelmoraIc } from '@/services/ic'
import type { Banner } from '@/services/ic/banner'
import { store } from '@/store'
import { card, cardShade } from './card'
import { useKept } from './memory'

/** The company's banners. A press shows one in front of the page. */
export function SlideShowScreen() {
  const { value: banners, isWaiting } = useKept('banners', VelmoraIc.getListBanner)
  // Undefined means that the dialog is closed. Zero can't mean that, as it is the index of the
  // first banner.
  const [pressed, setPressed] = useState<number>()
  // The empty shade holds the place only while a first answer is awaited. An empty list or a
  // failure with nothing kept leaves no gap.
  if (!banners?.length) return isWaiting && <View style={[card, styles.banner]} />
  return (
    <>
      <SlideCustom listData={banners} onCurrentImagePressed={setPressed} />
      <ViewImage
        url={banners[pressed ?? 0]?.image}
        visible={pressed !== undefined}
        close={() => setPressed(undefined)}
      />
    </>
  )
}

type SlideCustomProps = { listData: Banner[]; onCurrentImagePressed: (index: number) => void }

function SlideCustom({ listData, onCurrentImagePressed }: SlideCustomProps) {
  const list = useRef<ScrollViewInstance>(null)
  const offset = useRef(0)
  useEffect(() => {
    // The timer runs on while the flag is off and its ticks do nothing, so the strip moves again
    // within three seconds of the flag's return.
    const timer = setInterval(() => {
      // Asked here, so that leaving the home draws nothing anew.
      if (!store.getState().app.clearIntervalBannerStatus) return
      // Phones report 359.7 for 360.
      const next = Math.round(offset.current / card.width) + 1
      // With three banners 330 wide and an offset of 659.7, the rounded page is 2 and next is 3:
      // there is no such banner, so the strip jumps to the start without sliding back past the
      // others.
      const hasNext = next < listData.length
      list.current?.scrollTo({ x: hasNext ? next * card.width : 0, animated: hasNext })
    }, 3000)
    // A new list starts a new timer. Without this the old one would go on beside it, counting by
    // the old length.
    return () => clearInterval(timer)
  }, [listData])
  return (
    <View style={[card, styles.banner]}>
      <ScrollView
        ref={list}
        horizontal
        pagingEnabled
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.x
        }}
      >
        {listData.map(({ id, image }, index) => (
          <Pressable key={id} aria-label={`Ảnh ${index + 1}`} onPress={() => onCurrentImagePressed(index)}>
            <View style={styles.banner}>
              <CacheImage
                key={image}
                isQuiet
                source={{ uri: resizeLinkImg(image) }}
                cacheKey={`${id}-${getNameImage(image)}-banner`}
                resizeMode="cover"
                style={StyleSheet.absoluteFill}
              />
            </View>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  )
}

type ViewImageProps = { url?: string; visible: boolean; close: () => void }

const ViewImage = ({ url, visible, close }: ViewImageProps) => (
  <Dialog isOpen={visible} onClose={close} label="Ảnh" shadeColor="rgba(0, 0, 0, 0.5)" style={styles.viewer}>
    <AsyncImage source={{ uri: url }} resizeMode="contain" />
  </Dialog>
)

const styles = StyleSheet.create({
  banner: { width: card.width, height: (card.width * 124) / 330, overflow: 'hidden', backgroundColor: cardShade },
  viewer: { width: card.width, height: settingApp.scale(150), borderRadius: 0 },
})
