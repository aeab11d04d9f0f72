/** The server that delivered the app serves the exchange too, but for the development server. */
export const localOrigin = process.env.EXPO_PUBLIC_SANDBOX_URL || window.location.origin
