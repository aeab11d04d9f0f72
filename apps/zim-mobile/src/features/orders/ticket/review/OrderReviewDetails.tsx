import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { Info } from '@veltra/design/icons/Info'
import { Layout } from '@veltra/design/layout'
import { Notification } from '@veltra/design/notification'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { DEFAULT_QUOTE_CURRENCY } from '@veltra/market-data/constants'
import { assetsMapSelector } from '@veltra/market-data/assets/selectors'
import { assetPairFromAssetPairId } from '@veltra/market-data/pairs/pairFacts'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { useAmountFormatter } from '@veltra/order-form/useAmountFormatter'
import type { FatFinger } from '@veltra/order-form/fatFinger'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'
import { DisplayVolumeField } from './details/DisplayVolumeField'
import { FatFingerDetails } from './details/FatFingerDetails'
import { CloseFields, OptionFields } from './details/OptionFields'
import { OrderReviewField } from './details/OrderReviewField'
import { SMV2Details } from './details/SMV2Details'

type Reviewed = Pick<
  TradeDetails,
  | 'base'
  | 'quote'
  | 'total'
  | 'price'
  | 'amount'
  | 'tradeType'
  | 'orderType'
  | 'leverage'
  | 'postOnly'
  | 'reduceOnly'
  | 'expireTime'
  | 'ioc'
  | 'trigger'
  | 'closingCondition'
  | 'closeTrailingStopMaxDeviation'
  | 'closeTrailingStopDeviationUnit'
  | 'displayVolume'
> &
  Partial<Pick<TradeDetails, 'feeEstimation' | 'feeCurrency' | 'isTraded' | 'isTotalFixed'>>

export interface OrderReviewDetailsProps extends Reviewed {
  readonly fatFingerDetails?: FatFinger | null
  readonly isFatFingerWarning?: boolean
  /** Leaves out the options of the order, from post-only to its conditional close. */
  readonly hideAdditionalFields?: boolean
  readonly notification?: string | null
  /** The order is on its way, or has arrived. */
  readonly isSent?: boolean
  /** The exchange has taken the order, and nobody knows yet what it has traded. */
  readonly isOutcomeUnknown?: boolean
  /** The symbol of a future. */
  readonly instrument?: string
}

/**
 * Market prices move, so what an order at market comes to is only about right. So is the average price of a position for a
 * part that is settled.
 */
const AT_MARKET = ['market', 'trailing-stop', 'settle-position', 'stop-loss', 'take-profit']
const isEstimate = ({ orderType, isTraded, isTotalFixed, isOutcomeUnknown }: OrderReviewDetailsProps) =>
  isOutcomeUnknown || (!isTraded && !isTotalFixed && AT_MARKET.includes(orderType))

/** An order that sweeps the book comes to more or less than it would at the best price. */
const getTotal = ({
  orderType,
  amount,
  total,
  isTotalFixed,
  fatFingerDetails,
  isFatFingerWarning,
}: OrderReviewDetailsProps) =>
  orderType === 'market' && !isTotalFixed && isFatFingerWarning && fatFingerDetails
    ? new NumberValue(fatFingerDetails.averageEntryPrice).multiply(amount)
    : total

/** An average lies between the prices of the market, so it has at least the decimals of money. */
const useAveragePriceFormat = ({ base, quote }: Reviewed, priceDecimals?: number) => {
  const pair = useParameterizedSelector(assetPairFromAssetPairId, { assetPairId: base + quote })
  const { decimals = 0 } = useSelector(assetsMapSelector)[quote] ?? {}
  const maxDecimals = Math.max(decimals, priceDecimals ?? pair?.pair_decimals ?? 0)
  return useAmountFormatter(quote, { maxDecimals }).format
}

/** The rows of an order's review, of futures too. */
export const OrderReviewDetails = (props: OrderReviewDetailsProps) => {
  const { base, quote, displayVolume, feeEstimation, feeCurrency, notification } = props
  const { fatFingerDetails, isFatFingerWarning, hideAdditionalFields } = props
  const { t } = useTranslation()
  const instrument = useParameterizedSelector(futureInstrumentSelector, { symbol: props.instrument })
  const quoteFormatter = useAmountFormatter(quote)
  // As the history writes it.
  const bookedFormatter = useParameterizedSelector(AssetFormatter, {
    assetId: quote,
    numDecimals: instrument?.volumeInQuoteDecimals,
    decimalPrecision: 'decimals',
  })
  const formatQuote = (instrument || props.isTraded ? bookedFormatter : quoteFormatter).format
  const formatPrice = useAveragePriceFormat(props, instrument?.priceDecimals)
  const feeAsset = feeCurrency ?? DEFAULT_QUOTE_CURRENCY
  const feeFormatter = useAmountFormatter(feeAsset)
  const quoteName = getCommonAssetName(quote)

  return (
    <Layout spacingTop={9} spacingBottom={6} testID="OrderReviewDetails">
      {isFatFingerWarning && fatFingerDetails && (
        <FatFingerDetails
          {...fatFingerDetails}
          formatPrice={formatPrice}
          formatQuote={formatQuote}
          quoteName={quoteName}
        />
      )}
      <OrderReviewField
        label={t('CreateTrade.OrderConfirmation.headings.total')}
        value={`${isEstimate(props) ? '~' : ''}${formatQuote(getTotal(props))}`}
        quoteName={quoteName}
      />
      {displayVolume !== undefined && <DisplayVolumeField base={base} displayVolume={displayVolume} />}
      {!props.instrument && <SMV2Details {...props} />}
      {feeEstimation !== undefined && (
        <OrderReviewField
          label={t(
            props.isTraded
              ? 'tradingActivity.details.fee'
              : 'CreateTrade.OrderConfirmation.headings.feeAmount',
          )}
          value={
            feeEstimation === null ? '–' : `${props.isTraded ? '' : '≈'}${feeFormatter.format(feeEstimation)}`
          }
          quoteName={getCommonAssetName(feeAsset)}
        />
      )}
      {!hideAdditionalFields && (
        <>
          <OptionFields {...props} />
          <CloseFields {...props} priceDecimals={instrument?.priceDecimals} />
        </>
      )}
      {notification && (
        <Notification tone="info" icon={Info} text={notification} spacingTop={4} spacingBottom={3} />
      )}
    </Layout>
  )
}
