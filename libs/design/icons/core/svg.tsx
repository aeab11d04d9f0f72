export { Circle, ClipPath, Defs, G, Line, Mask, Path, Rect, Svg } from 'react-native-svg'
