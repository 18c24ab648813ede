import { OpenLinkBrowser } from '@/core/openLinkBrowser'
import { configLink_IC } from '@/services/avatars'
import type { Id } from '@/services/hr/employee'

/** Opens a stored file of the internal-communication service in the system's browser. */
export const DownLoadFile = (address: string, name?: string, version?: Id) =>
  OpenLinkBrowser.openLinkInBrowser(configLink_IC(address, version, name))
