export { Circle, ClipPath, Defs, G, Line, Path, Rect, Svg } from 'react-native-svg'
