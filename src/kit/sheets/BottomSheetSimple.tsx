import type { ReactNode, Ref } from 'react'
import { View } from 'react-native'
import { dimensions } from '../tokens'
import { Sheet } from './Sheet'
import { type SheetHandle, useSheetHandle } from './useSheetHandle'

type BottomSheetSimpleProps = {
  ref?: Ref<SheetHandle>
  /** The top edge while it is open, and while it is closed. */
  newActiveHeight?: number
  height?: number
  children?: ReactNode
}

/** A sheet with one place to stand. */
export function BottomSheetSimple({
  ref,
  newActiveHeight = dimensions.windowHeight / 2,
  height = dimensions.windowHeight,
  children,
}: BottomSheetSimpleProps) {
  const { hide, sheet } = useSheetHandle(ref, {})
  return (
    <Sheet
      {...sheet}
      height={height - newActiveHeight}
      hasHandle={false}
      onPull={({ moved }) => moved > 50 && hide()}
      shadeColor="rgba(0, 0, 0, 0.5)"
      style={{ borderTopLeftRadius: 20, borderTopRightRadius: 20 }}
    >
      <View
        style={{
          width: 50,
          height: 4,
          borderRadius: 20,
          marginVertical: 10,
          alignSelf: 'center',
          backgroundColor: 'black',
        }}
      />
      {children}
    </Sheet>
  )
}
