/*
 * Gives the kit's selection fields `getAvatar`, which callers therefore cannot pass. `Select` also
 * sets a padding and a gap for its content; the caller's `contentStyle` comes after them and wins.
 */
import type { ComponentProps } from 'react'
import { Selections as KitSelections } from '@/kit/fields/Selections'
import type { SelectItem } from '@/kit/fields/selectItem'
import { getAvatar } from '@/services/avatars'
import { Select as KitSelect } from '../kit/fields/Select'

export { SelectTree } from '@/kit/structure/SelectTree'

/** The kit's field, which finds the pictures of employees by itself. */
export const Select = <Item extends SelectItem>({
  contentStyle,
  ...rest
}: Omit<ComponentProps<typeof KitSelect<Item>>, 'getAvatar'>) => (
  <KitSelect {...rest} getAvatar={getAvatar} contentStyle={[{ paddingVertical: 16, gap: 4 }, contentStyle]} />
)

/**
 * Changes no styles, unlike `Select`.
 */
export const Selections = <Item extends SelectItem>(
  props: Omit<ComponentProps<typeof KitSelections<Item>>, 'getAvatar'>,
) => <KitSelections {...props} getAvatar={getAvatar} />
