/** The cookie that names a signed-in session. */
export const SESSION_COOKIE = 'SESSID'

/** The cookie that tells a device from others, also when nobody is signed in. */
export const DEVICE_COOKIE = 'DEVID'
