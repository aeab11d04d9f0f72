const FADE_MS = 250

export const keepSplashScreen = () => undefined

/** Fades out what the page shows under the id "splash" until the app is ready. */
export const hideSplashScreen = async () => {
  const splash = document.getElementById('splash')
  if (!splash) return
  await splash.animate?.({ opacity: [1, 0] }, { duration: FADE_MS, fill: 'forwards' }).finished
  splash.remove()
}
