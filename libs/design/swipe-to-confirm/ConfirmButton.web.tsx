import type { CSSProperties } from 'react'
import { borderRadius } from '../tokens/metrics'
import type { ConfirmButtonProps } from './ConfirmButton'

/** Lets the keyboard and screen readers confirm, whose users can't drag. The pointer passes through it. */
export const ConfirmButton = ({ label, disabled, busy, onPress }: ConfirmButtonProps) => (
  <button
    type="button"
    aria-label={label}
    aria-busy={busy}
    // Not `disabled`, with which it would lose the focus whenever a request runs.
    aria-disabled={disabled || busy}
    onClick={disabled || busy ? undefined : onPress}
    onKeyDown={event => {
      // A key that is held down confirms once.
      if (event.repeat) event.preventDefault()
    }}
    style={style}
  />
)

const style: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  padding: 0,
  border: 0,
  borderRadius: borderRadius[5],
  background: 'none',
  pointerEvents: 'none',
}
