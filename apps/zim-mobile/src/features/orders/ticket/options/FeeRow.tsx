import { useDeferredValue } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { useTradeVolumeData } from '@veltra/common-components/polling/useTradeVolumeData'
import { setFeeCurrency } from '@veltra/order-form/draft/actions'
import { assetPairIdSelector } from '@veltra/order-form/draft/selectors'
import { MenuOptionView } from '@veltra/order-form/rows/MenuOptionView'
import { useAmountFormatter } from '@veltra/order-form/useAmountFormatter'
import {
  feeEstimationSelector,
  paysFeeOutOfResultSelector,
  tradeFeeCurrencySelector,
} from '@veltra/orders/form/fee'
import { useTicketMarket } from '../hooks/useTicketMarket'
import { TOOLTIP } from './tooltip'

/** What the order is likely to cost, and in which asset it is paid. */
export const FeeRow = () => {
  const dispatch = useDispatch()
  const pair = useSelector(assetPairIdSelector)
  const { base, quote } = useTicketMarket()
  const feeCurrency = useSelector(tradeFeeCurrencySelector)
  const hasChoice = !useSelector(paysFeeOutOfResultSelector)
  const estimate = useSelector(feeEstimationSelector)
  // The fields come first while the user types. The asset waits with its fee, or 5 USD would read as 5 BTC meanwhile.
  const { fee, asset } = useDeferredValue({ fee: estimate, asset: feeCurrency === 'quote' ? quote : base })
  const formatter = useAmountFormatter(asset)
  useTradeVolumeData(base + quote, { forceInitFetch: true })
  return (
    <MenuOptionView
      label="CreateTrade.estimatedFee"
      tooltip="CreateTrade.tooltip.estimatedFee"
      {...TOOLTIP}
      items={[
        { id: 'base' as const, label: getCommonAssetName(base) },
        { id: 'quote' as const, label: getCommonAssetName(quote) },
      ].filter(({ id }) => hasChoice || id === feeCurrency)}
      value={feeCurrency}
      text={fee ? formatter.format(fee) : '–'}
      unit={getCommonAssetName(asset)}
      onChange={next => dispatch(setFeeCurrency(pair, next))}
    />
  )
}
