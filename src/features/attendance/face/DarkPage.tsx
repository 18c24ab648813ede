import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { LightBar } from '@/kit/page/LightBar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'

export const night = '#021337'
export const veil = '#FFFFFF1F'

/** The frame of the camera and of the enrolment round it. */
export function DarkPage({ title, onClose, children }: { title?: string; onClose: () => void; children: ReactNode }) {
  const insets = useInsets()
  return (
    <View style={[styles.page, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <LightBar />
      <View style={styles.bar}>
        <Pressable aria-label="Đóng" onPress={onClose} style={styles.close}>
          <Icon name="x_close" size={22} color={colors.baseWhite} />
        </Pressable>
        {!!title && <Text role="heading" color={colors.baseWhite} style={styles.title} text={title} />}
      </View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: night, overflow: 'hidden' },
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, paddingVertical: 12 },
  close: { ...commonStyle.center, width: 40, height: 40, borderRadius: 20, backgroundColor: veil },
  title: { flex: 1, marginRight: 40, fontSize: 17, fontWeight: '600', textAlign: 'center' },
})
