import { StyleSheet, View } from 'react-native'
import { MarketListItem } from '@veltra/common-components/market-rows/MarketListItem'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Card } from '@veltra/design/card'
import { ChevronDownSmall } from '@veltra/design/icons/ChevronDownSmall'
import { spacing } from '@veltra/design/tokens/metrics'
import type { AlertMarket } from '@veltra/notifications/priceAlerts/actions'
import { AlertPanelAssetLabel } from './AlertPanelAssetLabel'

interface AssetPairGroupProps {
  market: AlertMarket
  /** Nothing for an alert that exists: it stays with its market. */
  onPress?: () => void
}

/** The market of an alert, and how it does. */
export const AssetPairGroup = ({ market, onPress }: AssetPairGroupProps) => (
  <View>
    <Card accessible accessibilityLabel="Market selector" onPress={onPress}>
      <View style={[styles.market, !onPress && styles.fixed]}>
        <AssetIcon asset={market.base} size="sm" />
        <View style={styles.label}>
          <AlertPanelAssetLabel {...market} />
        </View>
        {onPress && <ChevronDownSmall size="sm" tone="neutral" />}
      </View>
    </Card>
    <MarketListItem {...market} disabled period="24h" showIcon={false} spacingVertical={5} />
  </View>
)

const styles = StyleSheet.create({
  market: { flexDirection: 'row', alignItems: 'center', gap: spacing[4] },
  fixed: { opacity: 0.5 },
  label: { flex: 1 },
})
