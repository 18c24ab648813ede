import { Camera } from 'expo-camera'

export const askCamera = async () => (await Camera.requestCameraPermissionsAsync()).granted
/** Videos need it for their sound. */
export const askMicrophone = async () => (await Camera.requestMicrophonePermissionsAsync()).granted
