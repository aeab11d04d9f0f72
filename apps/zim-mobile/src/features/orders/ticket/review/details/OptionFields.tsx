import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { formatPercentage, useDecimalSeparator } from '@veltra/app-shared/formatting'
import { AssetPriceFormatter } from '@veltra/market-data/formatting/selectors'
import { isTriggerOrderType } from '@veltra/app-shared/utils/orders'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'
import { OrderReviewField } from './OrderReviewField'

const useSay = () => {
  const { t } = useTranslation()
  return (key: string) => t(`CreateTrade.OrderConfirmation.${key}`)
}

type OptionFieldsProps = Pick<
  TradeDetails,
  'postOnly' | 'reduceOnly' | 'expireTime' | 'ioc' | 'orderType' | 'trigger'
>

/** What the user has chosen beside price and amount. */
export const OptionFields = ({
  postOnly,
  reduceOnly,
  expireTime,
  ioc,
  orderType,
  trigger,
}: OptionFieldsProps) => {
  const { t } = useTranslation()
  const say = useSay()
  const rows = [
    postOnly && ['postLimitOrder', t('Shared.yes')],
    reduceOnly && ['reduceOnly', t('Shared.yes')],
    (ioc || expireTime) && ['timeInForce', ioc ? say('ioc') : t('DATETIME_SHORT', { val: expireTime })],
    isTriggerOrderType(orderType) && ['triggerPrice', t(`CreateTrade.trigger-price.${trigger ?? 'last'}`)],
  ]
  return rows.map(row => {
    const [key, value] = row || []
    return key && value && <OrderReviewField key={key} label={say(`headings.${key}`)} value={value} />
  })
}

interface CloseFieldsProps extends Pick<
  TradeDetails,
  'base' | 'quote' | 'closingCondition' | 'closeTrailingStopMaxDeviation' | 'closeTrailingStopDeviationUnit'
> {
  priceDecimals?: number
}

/** The order that follows this one. */
export const CloseFields = ({
  base,
  quote,
  priceDecimals,
  closingCondition: { orderType, price, price2 },
  closeTrailingStopMaxDeviation: offset,
  closeTrailingStopDeviationUnit: unit,
}: CloseFieldsProps) => {
  const { t } = useTranslation()
  const say = useSay()
  const formatter = useParameterizedSelector(AssetPriceFormatter, { base, quote, numDecimals: priceDecimals })
  const separator = useDecimalSeparator()
  /** Every digit as it was typed, also of a price that a number would write with an exponent. */
  const write = (value = 0) => new NumberValue(value).toString().replace('.', separator)
  const quoteName = getCommonAssetName(quote)
  const isTrailing = orderType === 'trailing-stop' && !!offset
  if (!orderType || !(isTrailing || price)) return null

  const label = t(`CreateTrade.CloseCondition.inputLabel.${orderType}`)
  const isInQuote = unit === 'quote_currency'
  return (
    <>
      <OrderReviewField
        label={say('headings.conditionalClose')}
        value={t(`OrderDetail.orderType.${orderType}`)}
      />
      {isTrailing ? (
        <OrderReviewField
          label={label}
          value={isInQuote ? formatter.format(offset) : formatPercentage(offset)}
          quoteName={isInQuote ? quoteName : '%'}
        />
      ) : (
        <OrderReviewField label={label} value={write(price)} quoteName={quoteName} />
      )}
      {!isTrailing && !!price2 && (
        <OrderReviewField
          label={say(`headings.price2.${orderType}`)}
          value={write(price2)}
          quoteName={quoteName}
        />
      )}
    </>
  )
}
