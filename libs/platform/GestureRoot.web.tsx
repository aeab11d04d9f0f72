import { notePress } from './secondTap'

/** Browsers deliver gestures without a root, so Gesture Handler loads with the first screen that needs it. */
export { View as GestureRoot } from 'react-native'

if (typeof document !== 'undefined') {
  document.addEventListener('pointerdown', ({ clientX: x, clientY: y }) => notePress({ x, y }), {
    capture: true,
    passive: true,
  })
}
