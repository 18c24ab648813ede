export const hasBiometrics = async () => false
export const isFaceIdRefused = async () => false
export const askBiometrics = async (_promptMessage: string) => false
