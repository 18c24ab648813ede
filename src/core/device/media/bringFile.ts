import { type DownloadOptions, File } from 'expo-file-system'
import { standardForm } from '../../hosts'

/**
 * Brings a file from the network onto the phone. Without a signal Android would read it on the thread on which every
 * request begins, and all would wait for it. It also takes no address in which one of these signs stands as it is.
 */
export const bringFile = (url: string, to: File, options?: DownloadOptions) =>
  File.downloadFileAsync(standardForm(url).replace(/[[\]{}|\\^`]/g, encodeURIComponent), to, {
    signal: new AbortController().signal,
    ...options,
  })
