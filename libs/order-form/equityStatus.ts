import type { Themed } from '@veltra/design/theme'
import { color } from '@veltra/design/tokens/colors'

/** How a margin account stands. */
export enum EquityStatus {
  Unleveraged = 'unleveraged',
  Leveraged = 'leveraged',
  Restricted = 'restricted',
  MarginCalled = 'margin_called',
  MarginWatch = 'margin_watch',
  MarginSevere = 'margin_severe',
  MarginCritical = 'margin_critical',
  Liquidation = 'liquidation',
  PartiallySecuredLiquid = 'partially_secured_liquid',
  PartiallySecuredIlliquid = 'partially_secured_illiquid',
  Unsecured = 'unsecured',
  InvalidStatus = 'invalid_status',
}

export type EquityStatusTone = 'positive' | 'warning' | 'negative' | 'neutral'

const TONES: Readonly<Record<string, EquityStatusTone>> = {
  [EquityStatus.Unleveraged]: 'positive',
  [EquityStatus.Leveraged]: 'positive',
  [EquityStatus.Restricted]: 'positive',
  [EquityStatus.MarginCalled]: 'warning',
  [EquityStatus.MarginWatch]: 'warning',
  [EquityStatus.MarginSevere]: 'warning',
  [EquityStatus.MarginCritical]: 'negative',
  [EquityStatus.Liquidation]: 'negative',
  [EquityStatus.PartiallySecuredLiquid]: 'negative',
  [EquityStatus.PartiallySecuredIlliquid]: 'negative',
  [EquityStatus.Unsecured]: 'negative',
}

export const getEquityStatusTone = (status?: string | null): EquityStatusTone =>
  TONES[status ?? ''] ?? 'neutral'

export const BULLET_COLORS: Readonly<Record<EquityStatusTone, Themed<string>>> = {
  positive: { light: color.green[500], dark: color.green[200] },
  warning: { light: color.yellow[400], dark: color.yellow[200] },
  negative: { light: color.red[500], dark: color.red[300] },
  neutral: { light: color.transparent, dark: color.transparent },
}
