import { ColorIcons } from './icons/ColorIcons'
import { Icons } from './icons/Icons'
import { ModuleColorIcons } from './icons/ModuleColorIcons'
import { namedIcon } from './icons/namedIcon'
import { iconTable } from './icons/picture'

const icons = iconTable({ ...Icons, ...ColorIcons, ...ModuleColorIcons })

export type IconName = keyof typeof icons

/** The icon that a text from elsewhere names, if there is one. */
export const iconNamed = (text: unknown) => (typeof text === 'string' && text in icons ? (text as IconName) : undefined)

/** An icon by its name, 18 points wide unless told otherwise. It brings all icons along: nothing before sign-in uses it. */
export const Icon = namedIcon(icons, 18)
