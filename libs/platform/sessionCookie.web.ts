import { randomBytes } from './randomBytes'

const MARK_BYTES = 32

let mark: string | undefined

/**
 * The browser keeps the cookie of the session away from all code. What is read and written in its place is a mark that
 * there is one.
 */
export const sessionCookie = {
  isReadable: false,
  /** What is kept of the user is encrypted with it, so nobody may guess it. */
  createMark: () => Array.from(randomBytes(MARK_BYTES), byte => byte.toString(16).padStart(2, '0')).join(''),
  read: async (_origin: string) => mark,
  write: async (_origin: string, value: string) => {
    mark = value
  },
  clear: async (_origin: string) => {
    mark = undefined
  },
}
