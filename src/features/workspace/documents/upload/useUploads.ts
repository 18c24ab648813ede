import type { RegisteredUpload } from '@/services/ic/documents'

/** The files that are on their way into a folder. `onStored` runs when one has arrived. */
export const useUploads = (_parentId: string, _onStored: () => unknown) => ({ rows: [] as RegisteredUpload[] })
