/** Browsers deliver gestures without a root, so Gesture Handler loads with the first screen that needs it. */
export { View as GestureRoot } from 'react-native'
