import type { MouseEvent, TouchEvent, WheelEvent } from 'react'
import type { ViewProps } from 'react-native'
import { isSecondTap, notePress } from './pressPlaces'

/** How far a list goes on that is let go while it moves. */
const GLIDE_MS = 250

const findScroller = (
  { parentElement }: Element,
  { clientX, clientY }: { clientX: number; clientY: number },
) =>
  document
    .elementsFromPoint(clientX, clientY)
    .find(
      element =>
        parentElement?.contains(element) &&
        element.scrollHeight > element.clientHeight &&
        /auto|scroll/.test(getComputedStyle(element).overflowY),
    )

let drag: { scroller?: Element; y: number; time: number; speed: number } | undefined

if (typeof document !== 'undefined') {
  document.addEventListener('pointerdown', ({ clientX: x, clientY: y }) => notePress({ x, y }), {
    capture: true,
    passive: true,
  })
}

/** Whoever aims at a field at once wants to type there, which does no harm. */
const focusField = ({ currentTarget: { parentElement }, clientX, clientY }: MouseEvent) => {
  if (isSecondTap()) return
  document
    .elementsFromPoint(clientX, clientY)
    .find(
      (element): element is HTMLElement =>
        !!parentElement?.contains(element) &&
        element.matches('input:not([type=checkbox], [type=radio], [type=range], [type=file]), textarea'),
    )
    ?.focus()
}

/** Whoever scrolls or types at once presses nothing, and need not wait. */
const handlers = {
  onClick: focusField,
  // The field that a screen has just given the focus keeps it.
  onMouseDown: (event: MouseEvent) => event.preventDefault(),
  onWheel: (event: WheelEvent) => findScroller(event.currentTarget, event)?.scrollBy(0, event.deltaY),
  onTouchStartCapture: ({ currentTarget, touches: { 0: touch }, timeStamp }: TouchEvent) => {
    drag = touch && {
      scroller: findScroller(currentTarget, touch),
      y: touch.clientY,
      time: timeStamp,
      speed: 0,
    }
  },
  onTouchMoveCapture: ({ touches: { 0: touch }, timeStamp }: TouchEvent) => {
    if (!drag || !touch) return
    const way = drag.y - touch.clientY
    drag.scroller?.scrollBy(0, way)
    drag = {
      ...drag,
      y: touch.clientY,
      time: timeStamp,
      speed: way / Math.max(1, timeStamp - drag.time),
    }
  },
  onTouchEndCapture: () => {
    drag?.scroller?.scrollBy({ top: drag.speed * GLIDE_MS, behavior: 'smooth' })
    drag = undefined
  },
}

export const shieldProps = handlers as object as ViewProps
