import { isValidElement } from 'react'
import { borderRadius, colors, dimensions } from '../tokens'
import { BottomSheet, type BottomSheetProps } from './BottomSheet'

type BottomSheetV1Props = Pick<
  BottomSheetProps,
  | 'ref'
  | 'title'
  | 'children'
  | 'nonWrapChildren'
  | 'mock'
  | 'draggable'
  | 'stack'
  | 'topOffSet'
  | 'onSearch'
  | 'onClearSearch'
>

/** The earlier `BottomSheet`. A title that is an element stands at its bottom, where the button would be. */
export const BottomSheetV1 = ({ title, ...props }: BottomSheetV1Props) => (
  <BottomSheet
    {...props}
    {...(isValidElement(title) ? { footer: title } : { title })}
    enableSearch={!!props.onSearch}
    fullHeightTop={dimensions.statusBarHeight + 100}
    contentContainerStyle={{ backgroundColor: colors.background.primary, borderRadius: borderRadius.card }}
  />
)
