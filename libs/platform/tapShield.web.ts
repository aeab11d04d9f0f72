/** Where in the window, in points. */
export type Place = { x: number; y: number }

/** How far the second of two taps may lie beside the first, in points. */
const SLIP = 32

/** Keeps taps from all that lies around a place, until the returned function is called. */
export const raiseShield = ({ x, y }: Place) => {
  const shield = document.createElement('div')
  const lower = () => shield.remove()
  // In a wide window the app is a column, and all within counts from its corner.
  const { left, top } = document.body.getBoundingClientRect()
  shield.style.cssText = `position:fixed;z-index:2147483647;left:${x - left - SLIP}px;top:${y - top - SLIP}px;width:${2 * SLIP}px;height:${2 * SLIP}px`
  shield.ariaHidden = 'true'
  // What has the focus keeps it.
  shield.onmousedown = event => event.preventDefault()
  // A finger that begins here can scroll what lies below.
  shield.ontouchstart = () => {
    shield.style.pointerEvents = 'none'
  }
  // A browser would give the click at the end of a touch to what lies there by then.
  shield.ontouchend = event => {
    shield.style.pointerEvents = 'auto'
    if (event.cancelable) event.preventDefault()
  }
  // Whoever scrolls presses nothing.
  shield.onwheel = lower
  document.body.append(shield)
  return lower
}

/** The shield itself catches them. */
export const unlessCaught = <Press>(press: Press) => press
