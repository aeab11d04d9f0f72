/** Phones have a back button of their own, or none. */
export const onBrowserBack = (_handler: () => void) => () => undefined

export const isBrowserMoving = () => false
