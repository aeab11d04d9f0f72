import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { OrderSide } from '@veltra/api/enumerations'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { Button } from '@veltra/design/button'
import type { RootState } from '@veltra/framework/state'
import { isSMv2EnabledSelector } from '@veltra/margin/account/selectors'
import {
  leverageSelector,
  orderTypeSelector,
  sideFormPurposeSelector,
  skipOrderConfirmationSelector,
  tradeTypeSelector,
} from '@veltra/order-form/draft/selectors'
import { useTicketMarket } from '../hooks/useTicketMarket'
import { useSubmitOrder } from './useSubmitOrder'

const LABELS: Readonly<Record<OrderSide, Record<'settle' | 'spot' | 'margin', string>>> = {
  buy: { settle: 'settleLong', spot: 'buySpot', margin: 'buyMargin' },
  sell: { settle: 'settleShort', spot: 'sellSpot', margin: 'sellMargin' },
}

const labelSelector = (state: RootState) => {
  const labels = LABELS[tradeTypeSelector(state)]
  if (orderTypeSelector(state) === 'settle-position') return labels.settle
  return leverageSelector(state) && !isSMv2EnabledSelector(state) ? labels.margin : labels.spot
}

/** Checks and sends the order of the current form. */
export const BuySellButton = () => {
  const { t } = useTranslation()
  const asset = getCommonAssetName(useTicketMarket().base)
  const side = useSelector(tradeTypeSelector)
  const leverage = useSelector(leverageSelector)
  const label = useSelector(labelSelector)
  const { submit, pauseText, isSending, isDisabled } = useSubmitOrder()

  const text = pauseText ?? t(`CreateTrade.tradeType.${label}`, { asset, leverage })
  return (
    <Button
      // Once a position is closed, the draft is back: whoever taps twice must not send that.
      key={useSelector(sideFormPurposeSelector)}
      text={text}
      accessibilityLabel={text}
      tone={side === 'buy' ? 'positive' : 'negative'}
      emphasis="high"
      disabled={isDisabled}
      loading={isSending}
      onPress={submit}
      testID={addTestID(`${side}${asset}${leverage ? `${leverage}x` : ''}`)}
      zimHasBlurBackground
      // A review is read, and confirmed, by itself.
      isBinding={useSelector(skipOrderConfirmationSelector)}
    />
  )
}
