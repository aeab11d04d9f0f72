import { useEffect, type RefObject } from 'react'
import type { View } from 'react-native'
import { useEffectEvent } from './useEffectEvent'

const FOCUSABLE = 'a[href], button, input, select, textarea, [tabindex="0"]'

const trapFocus = (element: HTMLElement, onEscape: () => void, isOpen: boolean) => {
  const before = document.activeElement
  element.tabIndex = -1
  element.style.outline = 'none'
  element.focus({ preventScroll: true })

  const handleKey = (event: KeyboardEvent) => {
    const focused = document.activeElement
    // Of several panels only the uppermost answers.
    const isElsewhere = isOpen ? focused?.closest('[role="dialog"]') : focused !== document.body
    if (isElsewhere && !element.contains(focused)) return
    if (event.key === 'Escape') onEscape()
    if (event.key !== 'Tab' || isOpen) return
    const stops = [...element.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(stop => stop.offsetParent)
    const [first, last] = [stops[0], stops.at(-1)]
    const isAtEnd = event.shiftKey ? focused === first || focused === element : focused === last
    if (!isAtEnd && focused !== document.body) return
    event.preventDefault()
    ;(event.shiftKey ? last : first)?.focus()
  }
  document.addEventListener('keydown', handleKey)
  return () => {
    document.removeEventListener('keydown', handleKey)
    if (before instanceof HTMLElement) before.focus({ preventScroll: true })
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
