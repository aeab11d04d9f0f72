/** The cookie that names a signed-in session. */
export const SESSION_COOKIE = 'SESSID'
