import type { useUploads } from './useUploads'

/** A row for each file that is on its way. */
export const FileProcess = (_: { uploads: ReturnType<typeof useUploads> }) => null
