import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { hasTraded, type OrderOutcome } from '@veltra/order-form/outcome'
import { useAmountFormatter } from '@veltra/order-form/useAmountFormatter'

const TEXTS = { none: undefined, canceled: 'partlyCanceled', waits: 'partlyWaits' } as const

/** Tells what has become of the rest of an order of which a part was traded. */
export const useRestNotice = (outcome: OrderOutcome | undefined, base: string) => {
  const { t } = useTranslation()
  const { format } = useAmountFormatter(base)
  if (!outcome || !hasTraded(outcome)) return undefined
  const text = TEXTS[outcome.rest]
  return (
    text &&
    t(`CreateTrade.OrderConfirmation.${text}`, {
      traded: format(outcome.traded.amount),
      size: format(outcome.size),
      asset: getCommonAssetName(base),
    })
  )
}
