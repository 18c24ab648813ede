import { StatusBar } from 'react-native'

/** White letters in the phone's status bar, for a dark page or layer. Every other page has dark ones. */
export const LightBar = () => <StatusBar barStyle="light-content" />
