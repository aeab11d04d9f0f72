import type { LayoutRectangle, View } from 'react-native'

/** Tells where a view lies within the window, as what is placed over the whole app needs it. */
export const measureFrame = (view: View | null, onMeasured: (frame: LayoutRectangle) => void) =>
  view?.measureInWindow((x, y, width, height) => onMeasured({ x, y, width, height }))
