/** How the links begin that lead to places in the app. */
export const APP_SCHEME = 'veltrazim://'
