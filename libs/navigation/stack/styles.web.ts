import type { CSSProperties } from 'react'

/** Clips what moves in or out; unlike "hidden", it can't be scrolled by a field that takes the focus. */
export const stackStyle: CSSProperties = { flex: 1, position: 'relative', overflow: 'clip' }

export const sceneStyle = ({ isHidden = false, background = '' }): CSSProperties => ({
  display: isHidden ? 'none' : 'flex',
  flexDirection: 'column',
  position: 'absolute',
  inset: 0,
  isolation: 'isolate',
  background,
})
