const port = process.env.EXPO_PUBLIC_SANDBOX_PORT

/** The server that delivered the app serves the exchange too, but for the development server. */
export const localOrigin = port ? `http://localhost:${port}` : window.location.origin
