// Without a largest scale, iPhones zoom in on each input that is touched. They let people zoom in all the same; other
// phones wouldn't.
if (CSS.supports('-webkit-touch-callout', 'none')) {
  const viewport = document.querySelector<HTMLMetaElement>('meta[name=viewport]')
  if (viewport) viewport.content += ', maximum-scale=1'
}

// On a wide window the app stands in a column. What it measures as the window is that column too.
if (window.visualViewport) {
  const width = Object.getOwnPropertyDescriptor(VisualViewport.prototype, 'width')
  Object.defineProperty(window.visualViewport, 'width', {
    get(this: VisualViewport): number {
      return Math.min(width?.get?.call(this), document.documentElement.offsetWidth / this.scale)
    },
  })
}
