import { Camera } from 'expo-camera'
import { askSystem } from '../askSystem'

export const askCamera = () => askSystem(Camera.getCameraPermissionsAsync, Camera.requestCameraPermissionsAsync)
/** Whether it may be used already. Nobody is asked. */
export const mayUseCamera = async () => (await Camera.getCameraPermissionsAsync()).granted
/** Videos need it for their sound. */
export const askMicrophone = () =>
  askSystem(Camera.getMicrophonePermissionsAsync, Camera.requestMicrophonePermissionsAsync)
