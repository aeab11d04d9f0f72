/*
 * Shows a closed margin position as a TradingItem row with its size, closing price, date and
 * result. The net result is held as a NumberValue, from which come the signed amount in the quote
 * asset, the percentage of the cost and the tone they share. A press is tracked and then opens the
 * position's details.
 */
import { useTranslation } from 'react-i18next'
import type { OrderSide } from '@veltra/api/enumerations'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { AssetFormatter, AssetPriceFormatter } from '@veltra/market-data/formatting/selectors'
import { trackEvent } from '@veltra/app-shared/tracking'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { onlySpacing, type SpacingProps } from '@veltra/design/styleUtils'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useRowDate } from '../hooks/useFormattedOrderDate'
import { useOrderSize } from '../hooks/useOrderSize'
import { TradingItem } from './TradingItem'

export interface PositionHistoryItemProps extends SpacingProps {
  base: string
  quote: string
  price: string | number
  /** When it was closed, in Unix seconds. */
  time: string | number
  side: OrderSide
  volume: string | number
  /** What it has gained or lost, in the quote asset; without it the row tells of neither. */
  net?: string
  /** What it was closed for. */
  cost?: string
  /**
   * Handed to the details screen as its positionId.
   */
  transactionId: string
}

/** In per cent of the cost; nothing where there is none. */
const getPercentage = (net: NumberValue, cost: string) =>
  Number(cost) ? net.divide(cost, 6).multiply(100).toNumber() : undefined

/** A closed margin position in a list; a press opens it. */
export const PositionHistoryItem = ({
  base,
  quote,
  price,
  time,
  side,
  volume,
  net,
  cost = '0',
  transactionId,
  ...spacingProps
}: PositionHistoryItemProps) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const priceFormatter = useParameterizedSelector(AssetPriceFormatter, { base, quote })
  const amounts = useParameterizedSelector(AssetFormatter, {
    assetId: quote,
    decimalPrecision: 'display_decimals',
  })
  // Kept as a NumberValue for the arithmetic: a net of 25 on a cost of 200 gives 0.125, times 100,
  // so 12.5 per cent. With the default cost of '0' nothing is divided and the percentage is left
  // out.
  const gain = new NumberValue(net ?? 0)
  const isProfitable = gain.gt(0)
  // A loss is turned positive before formatting because the sign is put in front by hand below;
  // -25 is formatted as 25 and then gets its minus. Formatting the signed number would show two.
  const amount = amounts.format(isProfitable ? gain : gain.multiply(-1))
  const tone = isProfitable ? 'positive' : 'negative'
  const sideText = t(`tradingActivity.positions.${side}`)
  return (
    <TradingItem
      base={base}
      quote={quote}
      side={side}
      sideText={sideText}
      size={useOrderSize({ pair: `${base}/${quote}`, size: volume })}
      price={priceFormatter.format(price)}
      date={useRowDate(time)}
      percentage={getPercentage(gain, cost)}
      percentageTone={tone}
      value={net && `${isProfitable ? '+' : '-'}${amount} ${getCommonAssetName(quote)}`}
      valueTone={tone}
      spacingProps={onlySpacing(spacingProps)}
      testID={addTestID(`Order${sideText}`)}
      onPress={() => {
        trackEvent('Open history position details')
        navigate(Routes.HistoricalPositionDetailModal, { positionId: transactionId })
      }}
    />
  )
}
