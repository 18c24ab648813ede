import type { ComponentType } from 'react'
import { features } from '../features'
import { shell } from './feature'

type Load = () => Promise<{ default: ComponentType<never> }>

/** Every registered route, of the shell and of all features. */
export const screens = Object.assign({}, shell.routes, ...features.map(({ routes }) => routes)) as Record<string, Load>
