/** Phones have a back button of their own, or none. */
export const onBrowserBack = (_handler: () => boolean) => () => undefined

export const passOverRepeats = (_read: () => { state: unknown; page: unknown }) => () => undefined

export const isBrowserMoving = () => false
