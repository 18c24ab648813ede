import { requestPermissionsAsync } from 'expo-media-library'

/** Asks whether the application may see the photos and videos; some of them are enough. */
export const askPhotoLibrary = async () => (await requestPermissionsAsync(false, ['photo', 'video'])).granted
