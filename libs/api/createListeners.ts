/** Hears of requests. What a listener throws is reported, but changes nothing for the request or the other listeners. */
export const createListeners = <Event>() => {
  const listeners = new Set<(event: Event) => void>()
  return {
    add: (listener: (event: Event) => void) => void listeners.add(listener),
    delete: (listener: (event: Event) => void) => void listeners.delete(listener),
    tell: (event: Event) => {
      for (const listener of listeners) {
        try {
          listener(event)
        } catch (error) {
          // An accepted order must not look like a failed one; as an unhandled rejection the fault gets reported all the same.
          void Promise.reject(error)
        }
      }
    },
  }
}
