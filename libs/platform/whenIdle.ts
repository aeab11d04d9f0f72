const LONGEST_WAIT_IN_MS = 2000

/** Lets what the user is waiting for go first. */
export const whenIdle = () =>
  new Promise<void>(resolve => {
    // Safari has no such call.
    if ('requestIdleCallback' in globalThis)
      requestIdleCallback(() => resolve(), { timeout: LONGEST_WAIT_IN_MS })
    else setTimeout(resolve, 0)
  })
