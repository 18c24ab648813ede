export { ClipPath, Defs, G, LinearGradient, Mask, Path, RadialGradient, Rect, Stop, Svg } from 'react-native-svg'
