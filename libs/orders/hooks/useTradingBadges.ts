import type { BadgeTone } from '@veltra/design/badge/useZimBadgeStyle'
import { toCome } from '@veltra/framework/toCome'

export interface TradingBadge {
  readonly name: string
  readonly tone?: BadgeTone
}

interface Marks {
  /** "5:1", or a number. */
  readonly leverage?: string | number | null
  readonly hasConditionalOrder?: boolean
  readonly isIsolated?: boolean
}

/** "5x" for "5:1"; empty without leverage. */
export const getLeverageString = (leverage?: string | null) => {
  const [factor = ''] = (leverage ?? '').split(':')
  return Number(factor) > 0 ? `${factor}x` : ''
}

/** Null where there is nothing to mark. */
export const useTradingBadges = toCome(
  'The badges of orders and positions',
  (_marks: Marks): readonly TradingBadge[] | null => null,
)
