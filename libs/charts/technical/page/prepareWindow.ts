/** A frame knows none of the fonts of the page around it. */
const takeFonts = (page: Document) => {
  const rules = [...page.styleSheets].flatMap(sheet => (sheet.href ? [] : [...sheet.cssRules]))
  const style = document.createElement('style')
  style.textContent = rules
    .map(rule => rule.cssText)
    .filter(text => text.startsWith('@font-face'))
    .join('')
  document.head.append(style)
}

/** In browsers the app leaves the page's first globals at the frame; on phones they are there already. */
const { frameElement } = window
if (frameElement && 'pageGlobals' in frameElement) {
  Object.assign(window, frameElement.pageGlobals)
  takeFonts(frameElement.ownerDocument)
}

// A browser that imitates a phone tells the pixels of its own screen here, which would blur the chart.
Reflect.deleteProperty(ResizeObserverEntry.prototype, 'devicePixelContentBoxSize')

export {}
