/** A browser asks when the device is opened, so it is opened for a moment. */
const ask = async (wanted: MediaStreamConstraints) => {
  try {
    const stream = await navigator.mediaDevices.getUserMedia(wanted)
    for (const track of stream.getTracks()) track.stop()
    return true
  } catch {
    return false
  }
}

export const askCamera = () => ask({ video: true })
/** A browser has no way to the settings from here. */
export const mayUseCamera = async () => false
export const askMicrophone = () => ask({ audio: true })
