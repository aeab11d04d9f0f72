/** Waits until what was just changed is on the screen. An app that nobody sees draws nothing. */
export const whenDrawn = () =>
  new Promise<void>(resolve => {
    // The callback runs right before the drawing, a timer set there after it.
    requestAnimationFrame(() => setTimeout(resolve))
  })
