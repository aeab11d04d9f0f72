import { Badge } from '@veltra/design/badge'

export const LeverageLabel = ({ leverage }: { leverage: number }) => (
  <Badge text={`${leverage}x`} tone="neutral" size="sm" />
)
