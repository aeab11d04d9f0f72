/*
 * Shows a leverage with at most one decimal: 5 gives '5x', 2.54 gives '2.5x'.
 */
import { Badge } from '@veltra/design/badge'

export const LeverageLabel = ({ leverage }: { leverage: number }) => (
  <Badge text={`${Number(leverage.toFixed(1))}x`} tone="neutral" size="sm" />
)
