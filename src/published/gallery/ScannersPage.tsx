import { useRef, useState } from 'react'
import type { Code } from '@/core/device/media/codes'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { Section } from '@/kit/gallery/parts'
import { CountDown, type CountDownHandle } from '@/kit/labels/CountDown'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { CameraBarcode } from '../libComponents/camera/CameraBarcode'
import { CameraBarcodeMini } from '../libComponents/camera/CameraBarcodeMini'
import { CameraQRModal } from '../libComponents/camera/CameraQR'

export default function ScannersPage() {
  const [shown, setShown] = useState<'qr' | 'barcode' | 'mini'>()
  const [code, setCode] = useState<Code>()
  const clock = useRef<CountDownHandle>(null)
  const close = () => setShown(undefined)
  const take = (read: Code) => {
    setCode(read)
    close()
  }
  return (
    <Screen title="Quét mã và đếm ngược" isWhite scrolls>
      {shown === 'mini' && <CameraBarcodeMini close={close} onBarcodeScanned={setCode} />}
      <Section title="Quét mã">
        <Text text={code ? `${code.type}: ${code.data}` : 'Chưa đọc mã nào'} />
        <Button text="Quét mã QR" onPress={() => setShown('qr')} />
        <Button text="Quét mã vạch" hierarchy="secondary-gray" onPress={() => setShown('barcode')} />
        <Button text="Quét ngay trong trang" hierarchy="secondary-gray" onPress={() => setShown('mini')} />
      </Section>
      <Section title="Đếm ngược">
        <CountDown ref={clock} defaultTime={75} onTimeOut={() => ToastShow('success', 'Hết giờ.')} />
        <Button text="Đếm lại" hierarchy="secondary-gray" onPress={() => clock.current?.onReset()} />
      </Section>
      <CameraQRModal visible={shown === 'qr'} close={close} onBarcodeScanned={take} />
      {shown === 'barcode' && <CameraBarcode close={close} onBarcodeScanned={take} />}
    </Screen>
  )
}
