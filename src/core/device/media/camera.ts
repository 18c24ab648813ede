import { Camera } from 'expo-camera'

export const askCamera = async () => (await Camera.requestCameraPermissionsAsync()).granted
/** Whether it may be used already. Nobody is asked. */
export const mayUseCamera = async () => (await Camera.getCameraPermissionsAsync()).granted
/** Videos need it for their sound. */
export const askMicrophone = async () => (await Camera.requestMicrophonePermissionsAsync()).granted
