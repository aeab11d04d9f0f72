let mark: string | undefined

/**
 * The browser keeps the cookie of the session away from all code. What is read and written in its place is a mark that
 * there is one.
 */
export const sessionCookie = {
  isReadable: false,
  read: async (_origin: string) => mark,
  write: async (_origin: string, value: string) => {
    mark = value
  },
  clear: async (_origin: string) => {
    mark = undefined
  },
}
