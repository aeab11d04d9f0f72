/** In browsers the app leaves the page's first globals at the frame; on phones they are there already. */
const { frameElement } = window
if (frameElement && 'pageGlobals' in frameElement) Object.assign(window, frameElement.pageGlobals)

export {}
