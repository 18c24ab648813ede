import { home } from './home/feature'
import { registry } from './navigation/registry'
import type { Feature } from './navigation/routes'

/** The features of the application, one line each. */
export const features: Feature[] = [home]

registry.register(features)
