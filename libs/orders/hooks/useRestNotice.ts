import i18next from 'i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { NumberFormatter } from '@veltra/app-shared/formatting/numberFormatter'
import { hasTraded, type OrderOutcome } from '@veltra/order-form/outcome'
import { useAmountFormatter } from '@veltra/order-form/useAmountFormatter'

const TEXTS = { none: undefined, canceled: 'partlyCanceled', waits: 'partlyWaits' } as const

/** Tells what has become of the rest of an order of which a part was traded. For notices, which no screen draws. */
export const describeRest = (
  outcome: OrderOutcome | undefined,
  base: string,
  { format }: Pick<NumberFormatter, 'format'>,
) => {
  if (!outcome || !hasTraded(outcome)) return undefined
  const text = TEXTS[outcome.rest]
  return (
    text &&
    i18next.t(`CreateTrade.OrderConfirmation.${text}`, {
      traded: format(outcome.traded.amount),
      size: format(outcome.size),
      asset: getCommonAssetName(base),
    })
  )
}

export const useRestNotice = (outcome: OrderOutcome | undefined, base: string) =>
  describeRest(outcome, base, useAmountFormatter(base))
