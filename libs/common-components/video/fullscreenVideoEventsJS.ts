/**
 * Runs in the page of a video and posts what its player does. A page can get it twice; only the first one listens.
 * The player's events don't bubble, but pass the document on their way down.
 */
export const fullscreenVideoEventsJS = `(() => {
  if (window.reportsVideoEvents) return
  window.reportsVideoEvents = true
  const post = eventType => {
    const message = JSON.stringify({ eventType })
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(message)
    else window.parent.postMessage(message, '*')
  }
  for (const type of ['play', 'pause', 'ended', 'webkitbeginfullscreen', 'webkitendfullscreen'])
    document.addEventListener(type, () => post(type), true)
  document.addEventListener('fullscreenchange', () =>
    post(document.fullscreenElement ? 'webkitbeginfullscreen' : 'webkitendfullscreen'))
})();
true;`
