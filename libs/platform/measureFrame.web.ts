import type { LayoutRectangle, View } from 'react-native'

/** On a wide window the app stands in a column, and so does all that is placed over it. */
export const measureFrame = (view: View | null, onMeasured: (frame: LayoutRectangle) => void) =>
  view?.measureInWindow((x, y, width, height) => {
    const column = document.documentElement.getBoundingClientRect()
    onMeasured({ x: x - column.x, y: y - column.y, width, height })
  })
