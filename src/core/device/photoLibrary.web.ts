/** In a browser people choose each file themselves. */
export const askPhotoLibrary = async () => true
