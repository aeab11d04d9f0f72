const memory = new Map<string, string>()

/** A browser has no safe place for the key to a test exchange, so it lasts as long as the page. */
export const overrideSecrets = {
  getItem: async (key: string) => memory.get(key) ?? null,
  setItem: async (key: string, value: string) => void memory.set(key, value),
  removeItem: async (key: string) => void memory.delete(key),
}
