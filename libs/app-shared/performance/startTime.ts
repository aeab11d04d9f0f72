/** The moments of the start, on the clock of `performance`. Phones tell them; in a browser the clock starts with the page. */
const timing = (
  performance as {
    rnStartupTiming?: { startTime?: number; executeJavaScriptBundleEntryPointStart?: number }
  }
).rnStartupTiming

export const bundleStartTime = timing?.executeJavaScriptBundleEntryPointStart ?? performance.now()

/** Records how long it took from the start of the app until now. */
export const reportStartTime = () => {
  performance.measure('appStart', { start: timing?.startTime ?? 0, end: performance.now() })
}
