/*
 * Draws a stage's look as an icon on a disc of `bgColor`, white except for type `none`, which
 * takes a label colour.
 */
import { View } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { colors, commonStyle } from '@/kit/tokens'
import type { StepLook } from '../shared/stages'

export const StepIcon = ({ look: { type, icon, bgColor } }: { look: StepLook }) => (
  <View style={[commonStyle.center, { width: 32, height: 32, borderRadius: 16, backgroundColor: bgColor }]}>
    <Icon name={icon} size={18} color={type === 'none' ? colors.labels.tertiary : colors.baseWhite} />
  </View>
)
