import type { ViewProps } from 'react-native'

/** For what belongs to a field: in a browser, a press there would take the focus from its text and close the keyboard. */
export const KEEPS_FOCUS = {
  onMouseDown: (event: MouseEvent) => {
    const isInText = event.target instanceof Element && event.target.matches('input, textarea')
    if (!isInText) event.preventDefault()
  },
} as object as ViewProps
