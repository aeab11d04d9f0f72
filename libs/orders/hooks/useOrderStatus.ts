import { useTranslation } from 'react-i18next'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'

interface OrderProgress {
  status: string
  percentFill?: number | null
}

/** How an open order stands, in words. */
export const useOrderStatus = ({ status, percentFill }: OrderProgress) => {
  const { t, i18n } = useTranslation()
  const filled = typeof percentFill === 'number' ? Math.round(percentFill) : 100
  const percentFilled = filled === 100 ? undefined : formatPercentage(filled, false, true)
  const isPartlyFilled = status === 'open' && !!percentFill && percentFill < 100
  const key = `tradingActivity.orderStatus.${isPartlyFilled ? 'partially_filled' : status}`
  return t(i18n.exists(key) ? key : 'tradingActivity.orderStatus.unknown', { percentFilled })
}
