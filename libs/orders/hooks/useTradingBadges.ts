import { useTranslation } from 'react-i18next'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import type { BadgeTone } from '@veltra/design/badge/useZimBadgeStyle'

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

const toFactor = (factor: string | number) =>
  Number(factor) > 0 ? `${formatPercentage(Number(factor))}x` : ''

/** "5x" for "5:1"; empty without leverage. */
export const getLeverageString = (leverage?: string | null) => toFactor((leverage ?? '').split(':')[0] ?? '')

const getLeverageName = (leverage: string | number) =>
  String(leverage).includes(':') ? getLeverageString(String(leverage)) : toFactor(leverage)

/** Null where there is nothing to mark. */
export const useTradingBadges = ({
  leverage,
  hasConditionalOrder,
  isIsolated,
}: Marks): readonly TradingBadge[] | null => {
  const { t } = useTranslation()
  const leverageName = leverage ? getLeverageName(leverage) : ''
  const badges: TradingBadge[] = []
  if (isIsolated) badges.push({ name: 'ISO', tone: 'primary' })
  if (leverageName) badges.push({ name: leverageName })
  if (hasConditionalOrder) badges.push({ name: t('tradingActivity.conditionalClose.oto') })
  return badges.length > 0 ? badges : null
}
