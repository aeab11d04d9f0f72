/** The server that delivered the app serves the exchange too. */
export const localOrigin = window.location.origin
