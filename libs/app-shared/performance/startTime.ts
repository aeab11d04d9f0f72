interface StartupTiming {
  startTime?: number | null
  executeJavaScriptBundleEntryPointStart?: number | null
}

/** Phones tell when the app was launched. In a browser the clock itself starts with the page. */
const timing: StartupTiming = (performance as { rnStartupTiming?: StartupTiming }).rnStartupTiming ?? {
  startTime: 0,
}

/** When the app's code began to run, on the clock of `performance`. */
export const bundleStartTime = timing.executeJavaScriptBundleEntryPointStart ?? performance.now()

/** Records how long it took from the launch until now. */
export const reportStartTime = () => {
  const start = timing.startTime ?? undefined
  if (start !== undefined) performance.measure('appStart', { start, end: performance.now() })
}
