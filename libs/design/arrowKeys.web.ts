import type { KeyboardEvent } from 'react'
import { addDocumentStyle } from './documentStyle'

// The strips around these options clip what lies outside of them.
addDocumentStyle(':is([role=tab],[role=radio]):focus-visible{outline-offset:-2px}')

const STEPS: Record<string, (index: number, count: number) => number> = {
  ArrowLeft: (index, count) => (index + count - 1) % count,
  ArrowRight: (index, count) => (index + 1) % count,
  Home: () => 0,
  End: (_, count) => count - 1,
}

const onKeyDown = (event: KeyboardEvent<HTMLElement>) => {
  const options = [...event.currentTarget.querySelectorAll<HTMLElement>('[role=tab], [role=radio]')].filter(
    option => option.ariaDisabled !== 'true',
  )
  const current = options.findIndex(option => option === event.target)
  if (current < 0) return
  const step = STEPS[event.key]
  if (!step && event.key !== ' ') return
  event.preventDefault()
  const target = step ? options[step(current, options.length)] : options[current]
  target?.focus()
  // As in the browser's own controls, moving to a radio option chooses it; a tab waits for the press.
  if (target?.role === 'radio' || !step) target?.click()
}

/** For a view around tabs or radio options: the arrow keys move among them, and the space bar presses one. */
export const arrowKeyProps = { onKeyDown }
