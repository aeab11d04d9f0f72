const host = process.env.EXPO_PUBLIC_SANDBOX_HOST || 'localhost'

/** Where a phone or simulator finds the sandbox exchange of the machine that has started the app on it. */
export const localOrigin = `http://${host}:${process.env.EXPO_PUBLIC_SANDBOX_PORT || 8080}`
