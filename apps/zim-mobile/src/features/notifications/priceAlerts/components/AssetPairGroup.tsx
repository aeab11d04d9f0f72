import { StyleSheet, View } from 'react-native'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { MarketListItem } from '@veltra/common-components/market-rows/MarketListItem'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Card } from '@veltra/design/card'
import { ChevronDownSmall } from '@veltra/design/icons/ChevronDownSmall'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { spacing } from '@veltra/design/tokens/metrics'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import type { AlertMarket } from '@veltra/notifications/priceAlerts/actions'

interface AssetPairGroupProps {
  market: AlertMarket
  /** Nothing for an alert that exists: it stays with its market. */
  onPress?: () => void
}

/** The market of an alert, and how it does. */
export const AssetPairGroup = ({ market, onPress }: AssetPairGroupProps) => {
  const future = useParameterizedSelector(futureInstrumentSelector, { symbol: market.instrument })
  const name = getCommonAssetName(market.base)
  const description = future?.marketDescription
  const fullName = description ? `${name} ${description}` : `${name}/${getCommonAssetName(market.quote)}`
  return (
    <View>
      <Card accessible accessibilityLabel={`Market selector, ${fullName}`} onPress={onPress}>
        <View style={[styles.market, !onPress && styles.fixed]}>
          <AssetIcon asset={market.base} size="sm" />
          <View style={styles.label}>
            {description ? (
              <ZimTextDuo primaryText={name} secondaryText={description} />
            ) : (
              <Text type="label1">{fullName}</Text>
            )}
          </View>
          {onPress && <ChevronDownSmall size="sm" tone="neutral" />}
        </View>
      </Card>
      <MarketListItem {...market} disabled period="24h" showIcon={false} spacingVertical={5} />
    </View>
  )
}

const styles = StyleSheet.create({
  market: { flexDirection: 'row', alignItems: 'center', gap: spacing[4] },
  fixed: { opacity: 0.5 },
  label: { flex: 1 },
})
