import CookieManager from '@preeternal/react-native-cookie-manager'

const NAME = 'SESSID'

const expire = (origin: string) => CookieManager.set(origin, { name: NAME, value: '', path: '/', maxAge: 0 })

/** The cookie of the signed-in session, where the HTTP stack finds it. */
export const sessionCookie = {
  isReadable: true,
  /** What stands for the cookie of a new session where no code can read it. */
  createMark: () => '',
  read: async (origin: string): Promise<string | undefined> =>
    (await CookieManager.get(origin))[NAME]?.value || undefined,
  write: async (origin: string, value: string) => {
    const cookie = { name: NAME, value, path: '/', httpOnly: true, secure: origin.startsWith('https:') }
    await CookieManager.set(origin, cookie)
  },
  clear: async (origin: string) => {
    // Older phones can't remove a cookie by its name.
    await CookieManager.clearByName(origin, NAME).catch(() => expire(origin))
  },
}
