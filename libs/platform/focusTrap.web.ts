import { useEffect, type RefObject } from 'react'
import type { View } from 'react-native'
import { FOCUSABLE, isFocusFree, moveFocus } from './focus.web'
import { listenBeside } from './pressBeside.web'
import { useEffectEvent } from './useEffectEvent'

/** Of the panels that are open, the uppermost is the last. */
const panels: HTMLElement[] = []

/** Menus and dialogs lie above all panels. What was pressed in them may have taken no focus. */
export const isCovered = () =>
  [...document.querySelectorAll<HTMLElement>('[aria-modal=true]')].some(
    element => !panels.includes(element) && !element.closest('[inert]'),
  )

const findUppermost = () => panels.findLast(panel => !panel.closest('[inert]'))

const trapFocus = (element: HTMLElement, onEscape: () => void, isOpen: boolean) => {
  const before = document.activeElement
  panels.push(element)
  moveFocus(element)

  /** Of several panels only one answers. */
  const isMeant = () => {
    const focused = document.activeElement
    if (isFocusFree()) return element === findUppermost() && !isCovered()
    return element.contains(focused) || (isOpen && !focused?.closest('[role="dialog"]'))
  }

  const handleKey = (event: KeyboardEvent) => {
    if (!isMeant()) return
    // A key held too long must not close what lies below as well.
    if (event.key === 'Escape' && !event.repeat) onEscape()
    if (event.key !== 'Tab' || isOpen) return
    const focused = document.activeElement
    const stops = [...element.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(stop => stop.offsetParent)
    const [first, last] = [stops[0], stops.at(-1)]
    const isAtEnd = event.shiftKey ? focused === first || focused === element : focused === last
    if (!isAtEnd && focused !== document.body) return
    event.preventDefault()
    ;(event.shiftKey ? last : first)?.focus()
  }
  // Text fields keep their keys to themselves.
  document.addEventListener('keydown', handleKey, { capture: true })
  const stopListening = listenBeside(() => {
    if (!isOpen && isMeant()) onEscape()
  })
  return () => {
    document.removeEventListener('keydown', handleKey, { capture: true })
    stopListening()
    panels.splice(panels.indexOf(element), 1)
    if (isFocusFree() && before instanceof HTMLElement && before !== document.body) moveFocus(before)
  }
}

/**
 * Keeps the keyboard's focus inside what lies over the screen, and gives it back afterwards. An open one lets it leave, for
 * what can be used beside it.
 */
export const useFocusTrap = (container: RefObject<View | null>, onEscape?: () => void, isOpen = false) => {
  const escape = useEffectEvent(() => onEscape?.())
  useEffect(() => {
    const element = container.current as unknown as HTMLElement | null
    return element ? trapFocus(element, escape, isOpen) : undefined
  }, [container, isOpen])
}
