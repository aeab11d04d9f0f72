type PullGesture = {
  /** How far the content is pulled down, at every movement; 0 once it is let go. */
  onMove: (distance: number) => void
  onRefresh: () => void
}

export const REFRESH_DISTANCE = 64

// A wheel has no release: its pull ends when it rests for this long.
const WHEEL_REST_MS = 150

/** The content follows more slowly the further it is pulled. */
const resist = (distance: number) => (distance <= 0 ? 0 : (distance * 160) / (distance + 260))

/** Reports pulls beyond the top of a scrolling element, by finger, wheel or trackpad. Returns what ends the listening. */
export const watchPull = (scroller: HTMLElement, { onMove, onRefresh }: PullGesture) => {
  let touchStart: number | undefined
  let pulled = 0
  let wheelRest: ReturnType<typeof setTimeout> | undefined
  let wheelStartedAtTop = false

  const isAtTop = () => scroller.scrollTop <= 0
  const move = (distance: number) => {
    pulled = distance
    onMove(resist(distance))
  }
  const release = () => {
    if (pulled <= 0) return
    const isFarEnough = resist(pulled) >= REFRESH_DISTANCE
    move(0)
    if (isFarEnough) onRefresh()
  }

  const onTouchStart = (event: TouchEvent) => {
    touchStart = isAtTop() && event.touches.length === 1 ? event.touches[0]?.clientY : undefined
  }
  const onTouchMove = (event: TouchEvent) => {
    const y = event.touches[0]?.clientY
    if (touchStart === undefined || y === undefined) return
    if (!isAtTop()) {
      touchStart = undefined
      move(0)
    } else if (y > touchStart || pulled > 0) {
      // Keeps the browser from reloading the page for the same gesture.
      if (event.cancelable) event.preventDefault()
      move(Math.max(0, y - touchStart))
    }
  }
  const onTouchEnd = () => {
    touchStart = undefined
    release()
  }

  const onWheel = (event: WheelEvent) => {
    // A swing that only arrives at the top is no pull.
    if (wheelRest === undefined) wheelStartedAtTop = isAtTop()
    clearTimeout(wheelRest)
    wheelRest = setTimeout(() => {
      wheelRest = undefined
      release()
    }, WHEEL_REST_MS)
    if (wheelStartedAtTop && (event.deltaY < 0 || pulled > 0)) move(Math.max(0, pulled - event.deltaY))
  }

  scroller.addEventListener('touchstart', onTouchStart, { passive: true })
  scroller.addEventListener('touchmove', onTouchMove, { passive: false })
  scroller.addEventListener('touchend', onTouchEnd)
  scroller.addEventListener('touchcancel', onTouchEnd)
  scroller.addEventListener('wheel', onWheel, { passive: true })
  return () => {
    clearTimeout(wheelRest)
    scroller.removeEventListener('touchstart', onTouchStart)
    scroller.removeEventListener('touchmove', onTouchMove)
    scroller.removeEventListener('touchend', onTouchEnd)
    scroller.removeEventListener('touchcancel', onTouchEnd)
    scroller.removeEventListener('wheel', onWheel)
  }
}
