import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { type SignatureHandle, SignaturePad } from '@/kit/fields/SignaturePad'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Screen } from '@/kit/page/Screen'
import { Loading } from '@/kit/states/Loading'
import { borderRadius, commonStyle, dimensions } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { StepHeading } from './StepHeading'

export default function CreateSignature({ route }: ScreenProps<'createSignature'>) {
  const isEdit = !!route.params?.isEdit
  const pad = useRef<SignatureHandle>(null)
  const [isDrawn, setIsDrawn] = useState(false)
  const goOn = useAction(async () => ({ signature: await pad.current!.read() }), {
    failure: 'Chưa đọc được chữ ký. Vui lòng thử lại.',
    onDone: ({ signature }) => open('vertificationCode', { signature, isEdit }),
  })
  const erase = () => {
    pad.current?.clear()
    setIsDrawn(false)
  }
  return (
    <>
      <Screen scrolls footer={<Button text="Tiếp tục" disabled={!isDrawn} onPress={() => goOn()} />}>
        <StepHeading title="Tạo chữ ký điện tử" text="Vẽ chữ ký của bạn vào ô bên dưới" />
        <View style={styles.pad}>
          <SignaturePad ref={pad} side={dimensions.width - 48} onDraw={() => setIsDrawn(true)} />
          <Pressable aria-label="Xoá chữ ký" disabled={goOn.isBusy} onPress={erase} style={styles.eraser}>
            {Svg_v2.iconEraser()}
          </Pressable>
        </View>
      </Screen>
      {goOn.isBusy && <Loading />}
    </>
  )
}

const styles = StyleSheet.create({
  pad: { alignSelf: 'center', borderRadius: borderRadius.card, overflow: 'hidden' },
  eraser: { ...commonStyle.center, position: 'absolute', top: 0, right: 0, width: 48, height: 48 },
})
