/** The browser keeps the cookies of a session away from all code, and sends them by itself until they are ended. */
export const cookieStore = {
  isReadable: false,
  read: async (_origin: string, _name: string): Promise<string | undefined> => undefined,
  write: async (_origin: string, _name: string, _value: string) => {},
  clear: async (_origin: string, _name: string) => {},
}
