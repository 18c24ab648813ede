/** The component library's part of the showcase. */
export const libraryPages = [{ name: 'GalleryScanners', title: 'Quét mã và đếm ngược' }] as const
