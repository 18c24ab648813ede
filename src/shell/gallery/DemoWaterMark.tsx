import { useState } from 'react'
import { usePermissionCamera } from '@/core/device/media/usePermissionCamera'
import { Button } from '@/kit/buttons/Button'
import { Screen } from '@/kit/page/Screen'
import { CameraCustom } from '@/published/widgets/media/CameraCustom'

/** Tries the application's own camera. Only development builds have it. */
export default function DemoWaterMark() {
  usePermissionCamera()
  const [isOpen, setIsOpen] = useState(false)
  return (
    <Screen title="Thử máy ảnh">
      <Button text="Chọn ảnh" onPress={() => setIsOpen(true)} style={{ margin: 16 }} />
      <CameraCustom visible={isOpen} takePicture={() => setIsOpen(false)} />
    </Screen>
  )
}
