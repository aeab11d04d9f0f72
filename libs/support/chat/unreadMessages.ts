let count = 0
const listeners = new Set<() => void>()

/** How many answers of support the user has yet to read: one value for the whole app. */
export const unreadMessages = {
  get: () => count,
  set: (next: number) => {
    count = next
    listeners.forEach(listener => listener())
  },
  subscribe: (listener: () => void) => {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
}
