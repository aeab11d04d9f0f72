/** Only a browser drops a page with all that was typed on it. Returns what ends it. */
export const guardUnsavedPage = () => () => undefined
