import { useEffect, useState } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { openSettings } from '@/core/device/links'
import { askCamera, mayUseCamera } from '@/core/device/media/camera'
import { useBackFromSettings } from '@/core/device/media/useBackFromSettings'
import { Button } from '../buttons/Button'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'
import { CameraView, type CameraViewProps } from './CameraView'

type ScanViewProps = Partial<Pick<CameraViewProps, 'ref' | 'onCode' | 'codeTypes' | 'onReady'>>

/** The back camera, behind everything else in its parent. It asks for the permission, and says when it has none. */
export function ScanView({ onReady = () => {}, ...camera }: ScanViewProps) {
  const [isAllowed, setIsAllowed] = useState<boolean>()
  useEffect(() => {
    askCamera().then(setIsAllowed, () => setIsAllowed(false))
  }, [])
  useBackFromSettings(isAllowed === false, mayUseCamera, () => setIsAllowed(true))
  return (
    <View style={styles.page}>
      {isAllowed && (
        <CameraView
          {...camera}
          facing="back"
          kind="photo"
          hasSound={false}
          onReady={onReady}
          style={StyleSheet.absoluteFill}
        />
      )}
      {isAllowed === false && (
        <>
          <Text
            color={colors.baseWhite}
            style={styles.text}
            text="Không mở được máy ảnh. Hãy cho phép truy cập máy ảnh, hoặc chọn một ảnh có sẵn."
          />
          {Platform.OS !== 'web' && (
            <Button text="Mở cài đặt" hierarchy="secondary-gray" size="40" onPress={openSettings} />
          )}
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, ...commonStyle.center, gap: 12, backgroundColor: '#000000' },
  text: { textAlign: 'center', paddingHorizontal: 64 },
})
