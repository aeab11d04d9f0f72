import { StyleSheet, View } from 'react-native'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { withPercentSign } from '@veltra/app-shared/formatting/numberFormatter'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Button } from '@veltra/design/button'
import { Card } from '@veltra/design/card'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { allocatableEarnStrategiesForAssetSelector, isStrategyOnChain } from '@veltra/earn/strategies'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import type { AvailableToStake } from '../getAvailableToAllocate'

/** An asset that could earn, and the way there. */
export const AvailableToStakeTile = ({ item }: { item: AvailableToStake }) => {
  const { assetId, balance, reward, stakingAssetId, method } = item
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const assetName = useSelector(AssetNameGetter)(assetId)
  const strategies = useParameterizedSelector(allocatableEarnStrategiesForAssetSelector, {
    assetName: assetId,
  })
  const { getFormattedValue } = useGetFormattedValueAndCommonName({ assetId })
  const commonName = getCommonAssetName(assetId)
  const [first] = strategies
  const action = t(first && isStrategyOnChain(first) ? 'Portfolio.stake' : 'Portfolio.allocate')

  const stake = () => {
    trackEvent('Stake Available Asset Pressed', { assetId: stakingAssetId })
    navigate(Routes.Staking, {
      assetId: stakingAssetId,
      type: 'staking',
      hasMultipleTerms: strategies.length > 1,
      method,
      strategyId: strategies.length === 1 && first ? first.id : null,
    })
  }
  return (
    <View style={styles.tile}>
      <Card>
        <Layout gap={4}>
          <Layout horizontal align="center" gap={3}>
            <AssetIcon asset={assetId} />
            <Layout shrink>
              <Text type="label1" numberOfLines={1}>
                {assetName}
              </Text>
            </Layout>
          </Layout>
          <Layout>
            <Text type="body2" tone="neutral">
              {t('Portfolio.apr')}
            </Text>
            <Text type="heading5" tone="positive">
              {withPercentSign(reward)}
            </Text>
          </Layout>
          <Layout>
            <Text type="body2" tone="neutral">
              {t('Portfolio.balance')}
            </Text>
            <ZimTextDuo
              type="heading5"
              numberOfLines={1}
              ellipsizeMode="tail"
              primaryText={getFormattedValue(balance)}
              secondaryText={commonName}
            />
          </Layout>
          <Button
            size="md"
            emphasis="medium"
            text={action}
            accessibilityLabel={`${action} ${commonName}`}
            onPress={stake}
          />
        </Layout>
      </Card>
    </View>
  )
}

const styles = StyleSheet.create({ tile: { width: 202, minHeight: 208 } })
