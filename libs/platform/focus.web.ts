export const FOCUSABLE = 'a[href], button, input, select, textarea, [tabindex="0"]'

/** Nobody has the focus: what had it is gone, or covered. */
export const isFocusFree = () => {
  const focused = document.activeElement
  return !focused || focused === document.body || !!focused.closest('[inert]')
}

/** Answers whether the element could take the focus. Neither does the page scroll to it, nor has it to be reached by keys. */
export const moveFocus = (element: HTMLElement) => {
  if (element.tabIndex < 0) {
    element.tabIndex = -1
    element.style.outline = 'none'
  }
  element.focus({ preventScroll: true })
  return document.activeElement === element
}
