import { memo } from 'react'
import { Icon, type IconName } from '@/kit/icons/Icon'

export type StillIconProps = { name: IconName; size: number; color?: string }

/** An icon that stands in every row of a long list. */
export const StillIcon = memo((props: StillIconProps) => <Icon {...props} />)
