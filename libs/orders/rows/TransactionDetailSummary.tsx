import { camelCase } from 'es-toolkit/string'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { OrderSide, OrderType, TrailingUnit } from '@veltra/api/enumerations'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { AssetPriceFormatter } from '@veltra/market-data/formatting/selectors'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Badge } from '@veltra/design/badge'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { FoundationText } from '@veltra/design/text/FoundationText'
import { useTextStyle } from '@veltra/design/text/tones'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { isSMv2EnabledSelector } from '@veltra/margin/account/selectors'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { getLeverageString, useTradingBadges } from '../hooks/useTradingBadges'
import { useTradeItemLeverageInfo } from '../hooks/useTradeItemLeverageInfo'

export interface TransactionDetailSummaryProps {
  /** Exchange codes. */
  base?: string
  quote?: string
  /** Formatted. */
  size?: string | number
  isSizeInQuote?: boolean
  type?: OrderType
  side?: OrderSide
  price?: number | null
  triggerPrice?: number | null
  trailingMaxDeviation?: number | null
  trailingUnit?: TrailingUnit | null
  /** "5:1" */
  leverage?: string | null
  instrument?: string
  isOpenTransaction?: boolean
  /** The price is what was paid, whatever the order had asked for. */
  isTraded?: boolean
  /** In place of the one that type and side give. */
  orderTitle?: string
  isLoading?: boolean
}

const SUMMARY = 'tradingActivity.orderSummary'

/** "Limit buy", with the leverage where the user has chosen one. */
const useTitle = ({ type = 'market', side = 'buy', leverage }: TransactionDetailSummaryProps) => {
  const { t, i18n } = useTranslation()
  const hasChosenLeverage = !useSelector(isSMv2EnabledSelector)
  const key = `tradingActivity.orderTitle.${camelCase(`${type}-${side}`)}`
  const title = t(i18n.exists(key) ? key : `OrderDetail.direction.${side}`)
  const factor = hasChosenLeverage ? getLeverageString(leverage) : ''
  return factor ? `${title} @ ${factor}` : title
}

/** "Limit price $50,000.0 USD"; nothing without a price. */
const usePriceSentence = ({
  base = '',
  quote = '',
  type = 'market',
  price,
  triggerPrice,
  trailingMaxDeviation,
  trailingUnit,
  instrument,
  isTraded,
}: TransactionDetailSummaryProps) => {
  const { t, i18n } = useTranslation()
  const numDecimals = useParameterizedSelector(futureInstrumentSelector, {
    symbol: instrument,
  })?.priceDecimals
  const formatter = useParameterizedSelector(AssetPriceFormatter, { base, quote, numDecimals })
  const format = (value: number) => `${formatter.format(value)} ${getCommonAssetName(quote)}`

  if (!price) return undefined
  if (isTraded) return t(`${SUMMARY}.market`, { price: format(price) })
  if (type === 'trailing-stop' && trailingMaxDeviation) {
    const isInQuote = trailingUnit === 'quote_currency'
    return t(`${SUMMARY}.withTrailingOffset`, {
      offset: isInQuote ? format(trailingMaxDeviation) : formatPercentage(trailingMaxDeviation, false, true),
    })
  }
  // Once it has been set off, an order waits at its limit only.
  const isWithoutTrigger = isTriggerWithLimitPriceOrderType(type) && !triggerPrice
  const key = `${SUMMARY}.${isWithoutTrigger ? 'limit' : camelCase(type)}`
  return t(i18n.exists(key) ? key : `${SUMMARY}.market`, {
    price: format(price),
    triggerPrice: triggerPrice ? format(triggerPrice) : undefined,
  })
}

const useBadges = ({ instrument, leverage, isOpenTransaction = false }: TransactionDetailSummaryProps) => {
  const hasChosenLeverage = !useSelector(isSMv2EnabledSelector)
  const { isIsolated, displayLeverage } = useTradeItemLeverageInfo({ instrument, leverage })
  const shownLeverage = isOpenTransaction ? displayLeverage : leverage
  return useTradingBadges({
    leverage: hasChosenLeverage ? shownLeverage : undefined,
    isIsolated: isOpenTransaction && isIsolated,
  })
}

/** Says in a few words what an order, a position or a trade is. */
export const TransactionDetailSummary = (props: TransactionDetailSummaryProps) => {
  const { base = '', quote = '', size, isSizeInQuote, side, instrument, orderTitle, isLoading } = props
  const marketDescription = useParameterizedSelector(futureInstrumentSelector, {
    symbol: instrument,
  })?.marketDescription
  const title = useTitle(props)
  const priceSentence = usePriceSentence(props)
  const badges = useBadges(props)
  const { color } = useTextStyle({ tone: 'neutral', type: 'body1' })

  return (
    <Layout align="center" gap={2}>
      <Text type="heading4" tone={side === 'buy' ? 'positive' : 'negative'} textAlign="center">
        {orderTitle ?? title}
      </Text>
      {isLoading ? (
        <SkeletonLoader.Text type="heading3" width={200} />
      ) : (
        <Layout horizontal align="center" justify="center" wrap>
          <ZimTextDuo
            type="heading3"
            primaryText={String(size ?? '')}
            secondaryText={[getCommonAssetName(isSizeInQuote ? quote : base), marketDescription]
              .filter(Boolean)
              .join(' ')}
          />
          {badges?.map(({ name, tone = 'neutral' }) => (
            <Badge key={name} text={name} tone={tone} size="sm" spacingStart={2} />
          ))}
        </Layout>
      )}
      {!!priceSentence && (
        <FoundationText type="plex/16/medium" color={color} textAlign="center">
          {priceSentence}
        </FoundationText>
      )}
    </Layout>
  )
}
