import { ColorIcons } from './ColorIcons'
import { Icons } from './Icons'
import { ModuleColorIcons } from './ModuleColorIcons'
import { namedIcon } from './namedIcon'
import { iconTable } from './picture'

const icons = iconTable({ ...Icons, ...ColorIcons, ...ModuleColorIcons })

export type IconName = keyof typeof icons

/** The icon that a text from elsewhere names, if there is one. */
export const iconNamed = (text: unknown) => (typeof text === 'string' && text in icons ? (text as IconName) : undefined)

/** An icon by its name, 18 points wide unless told otherwise. It brings all icons along: nothing before sign-in uses it. */
export const Icon = namedIcon(icons, 18)
