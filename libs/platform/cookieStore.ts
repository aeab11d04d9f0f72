import CookieManager from '@preeternal/react-native-cookie-manager'

const expire = (origin: string, name: string) =>
  CookieManager.set(origin, { name, value: '', path: '/', maxAge: 0 })

/** The cookies that the HTTP stack sends along. */
export const cookieStore = {
  isReadable: true,
  read: async (origin: string, name: string): Promise<string | undefined> =>
    (await CookieManager.get(origin))[name]?.value || undefined,
  write: async (origin: string, name: string, value: string) => {
    const cookie = { name, value, path: '/', httpOnly: true, secure: origin.startsWith('https:') }
    await CookieManager.set(origin, cookie)
  },
  clear: async (origin: string, name: string) => {
    // Older phones can't remove a cookie by its name.
    await CookieManager.clearByName(origin, name).catch(() => expire(origin, name))
  },
}
