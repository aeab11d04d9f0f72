/*
 * Stacks the left-hand texts of a row in three lines: side, asset and badges, then the size, then
 * the price. The texts come ready from TradingItem's caller, and here they are just paired with
 * the name of the base asset, the quote asset or a per cent sign. Dimming switches the main texts
 * to the neutral tone, but the side keeps its colour.
 */
import { getCommonAssetName } from '@veltra/api/assetNames'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { Badge } from '@veltra/design/badge'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import type { TradingItemProps } from './TradingItem'

/**
 * Picked from the row's props so that the types stay in step. TradingItem spreads its remaining
 * props here, so those meant for the values arrive too and are ignored.
 */
type TradingItemSummaryProps = Pick<
  TradingItemProps,
  | 'base'
  | 'quote'
  | 'baseSuffix'
  | 'side'
  | 'sideText'
  | 'size'
  | 'isSizeInQuote'
  | 'price'
  | 'unit'
  | 'orderType'
  | 'badges'
  | 'isDimmed'
  | 'iconLabel'
  | 'marketDescription'
> & { idPrefix: string }

/** What is traded: side and asset, size and price. */
export const TradingItemSummary = ({
  base,
  quote,
  baseSuffix,
  side,
  sideText = '',
  size,
  isSizeInQuote = false,
  price,
  unit = 'quoteCurrency',
  orderType,
  badges,
  isDimmed = false,
  iconLabel,
  marketDescription,
  idPrefix,
}: TradingItemSummaryProps) => {
  const baseName = getCommonAssetName(base)
  const quoteName = getCommonAssetName(quote)
  // Grey texts would be illegible if they were translucent as well.
  const tone = isDimmed ? 'neutral' : 'primary'
  // A missing size leaves a dash, whereas the text '0' is still shown as a size. The price line
  // starts with @ in any case: order type Limit, price 100 and quote USD read as '@ Limit 100
  // USD', and with the unit percent the 100 is followed by % instead. A side other than buy takes
  // the negative tone.
  return (
    <Layout spacingHorizontal={4}>
      <Layout horizontal wrap align="center">
        {iconLabel}
        <Layout shrink>
          <Text tone={tone} numberOfLines={1} testID={addTestID(`${idPrefix}label`)}>
            {!!sideText && <Text tone={side === 'buy' ? 'positive' : 'negative'}>{`${sideText} `}</Text>}
            {[baseName, baseSuffix].filter(Boolean).join(' ')}
          </Text>
        </Layout>
        {!!marketDescription && <Text spacingStart={1}>{marketDescription}</Text>}
        {badges?.map(badge => (
          <Badge
            key={badge.name}
            text={badge.name}
            tone={badge.tone ?? 'neutral'}
            size="sm"
            spacingStart={2}
          />
        ))}
      </Layout>
      <Layout testID={addTestID(`${idPrefix}amount`)}>
        {size ? (
          <ZimTextDuo
            tone={tone}
            type="body2"
            primaryText={size}
            secondaryText={isSizeInQuote ? quoteName : baseName}
          />
        ) : (
          <Text type="body2" tone="neutral">
            -
          </Text>
        )}
      </Layout>
      <Text type="body2" tone="neutral" testID={addTestID(`${idPrefix}orderPrice`)}>
        {orderType ? `@ ${orderType} ` : '@ '}
        {price !== undefined && (
          <ZimTextDuo
            tone={tone}
            type="body2"
            primaryText={price}
            secondaryText={unit === 'percent' ? '%' : quoteName}
          />
        )}
      </Text>
    </Layout>
  )
}
