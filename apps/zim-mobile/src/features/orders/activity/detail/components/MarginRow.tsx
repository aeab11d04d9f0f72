import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { isSMv2EnabledSelector } from '@veltra/margin/account/selectors'
import { DetailRow } from '@veltra/orders/details/DetailRow'

/** Whether an order trades on margin. Elsewhere its leverage tells that. */
export const MarginRow = ({ margin }: { margin?: boolean }) => {
  const { t } = useTranslation()
  if (!useSelector(isSMv2EnabledSelector) || margin === undefined) return null
  const state = margin ? 'marginEnabled' : 'marginDisabled'
  return <DetailRow label="tradingActivity.details.margin" value={t(`tradingActivity.details.${state}`)} />
}
