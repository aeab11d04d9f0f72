/** A page can't light the display up. */
export const raiseBrightness = () => () => undefined
