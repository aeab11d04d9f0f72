import { getCommonAssetName } from '@veltra/api/assetNames'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { Badge } from '@veltra/design/badge'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import type { TradingItemProps } from './TradingItem'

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
  iconLabel,
  marketDescription,
  idPrefix,
}: TradingItemSummaryProps) => {
  const baseName = getCommonAssetName(base)
  const quoteName = getCommonAssetName(quote)
  return (
    <Layout spacingHorizontal={4}>
      <Layout horizontal wrap align="center">
        {iconLabel}
        <Layout shrink>
          <Text numberOfLines={1} testID={addTestID(`${idPrefix}label`)}>
            {!!sideText && <Text tone={side === 'buy' ? 'positive' : 'negative'}>{`${sideText} `}</Text>}
            {[baseName, baseSuffix].filter(Boolean).join(' ')}
          </Text>
        </Layout>
        {!!marketDescription && <Text spacingStart={1}>{marketDescription}</Text>}
        {badges?.map(({ name, tone = 'neutral' }) => (
          <Badge key={name} text={name} tone={tone} size="sm" spacingStart={2} />
        ))}
      </Layout>
      <Layout testID={addTestID(`${idPrefix}amount`)}>
        {size ? (
          <ZimTextDuo type="body2" primaryText={size} secondaryText={isSizeInQuote ? quoteName : baseName} />
        ) : (
          <Text type="body2" tone="neutral">
            -
          </Text>
        )}
      </Layout>
      <Text type="body2" tone="neutral" testID={addTestID(`${idPrefix}orderPrice`)}>
        {orderType ? `@ ${orderType} ` : '@ '}
        {price !== undefined && (
          <ZimTextDuo type="body2" primaryText={price} secondaryText={unit === 'percent' ? '%' : quoteName} />
        )}
      </Text>
    </Layout>
  )
}
