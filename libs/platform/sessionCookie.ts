import { cookieStore } from './cookieStore'

const NAME = 'SESSID'

/** The cookie of the signed-in session, where the HTTP stack finds it. */
export const sessionCookie = {
  isReadable: true,
  /** What stands for the cookie of a new session where no code can read it. */
  createMark: () => '',
  read: (origin: string) => cookieStore.read(origin, NAME),
  write: (origin: string, value: string) => cookieStore.write(origin, NAME, value),
  clear: (origin: string) => cookieStore.clear(origin, NAME),
}
