/** Where in the window, in points. */
export type Place = { x: number; y: number }

/** How far the second of two taps may lie beside the first, in points. */
const SLIP = 32

/** Keeps taps from all that lies around a place, until the returned function is called. */
export const raiseShield = ({ x, y }: Place) => {
  const shield = document.createElement('div')
  const lower = () => shield.remove()
  shield.ariaHidden = 'true'
  shield.style.cssText = `position:fixed;z-index:2147483647;left:${x - SLIP}px;top:${y - SLIP}px;width:${2 * SLIP}px;height:${2 * SLIP}px`
  // What has the focus keeps it.
  shield.onmousedown = event => event.preventDefault()
  // A browser would give the click at the end of a touch to what lies there by then.
  shield.ontouchend = event => {
    if (event.cancelable) event.preventDefault()
  }
  shield.onwheel = lower
  document.body.append(shield)
  return lower
}
