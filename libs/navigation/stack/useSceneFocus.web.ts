import { useEffect, useRef, type FocusEvent } from 'react'
import { isFocusFree, moveFocus } from '@veltra/platform/focus.web'
import { hasScreenKeyboard } from '@veltra/platform/keyboard'
import { findTitle, lookFor } from '@veltra/platform/screenTitle.web'

/** A phone would open its keyboard. */
const isUnasked = (element: HTMLElement) =>
  hasScreenKeyboard() && element.matches('input, textarea, [contenteditable]')

/**
 * Has the focus, and with it who listens to the page, follow to the screen that lies on top: to what had it there before,
 * or to its title. What a screen or panel focuses itself goes first.
 */
export const useSceneFocus = (isTop: boolean) => {
  const scene = useRef<HTMLDivElement>(null)
  const last = useRef<HTMLElement>(null)

  useEffect(() => {
    // Before that the page has just opened, and is read from its start.
    if (!isTop || !navigator.userActivation?.hasBeenActive) return undefined
    return lookFor(() => {
      if (!isFocusFree()) return true
      if (last.current && !isUnasked(last.current) && moveFocus(last.current)) return true
      const title = scene.current && findTitle(scene.current)
      return !!title && moveFocus(title)
    })
  }, [isTop])

  return { ref: scene, onFocus: ({ target }: FocusEvent<HTMLElement>) => void (last.current = target) }
}
