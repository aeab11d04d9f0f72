import type { TFunction } from 'i18next'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { config } from '@veltra/app-shared/config'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { ListState, useLoadedRows } from '@veltra/common-components/list-state'
import { Badge } from '@veltra/design/badge'
import { Card } from '@veltra/design/card'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { earnListStrategies } from '@veltra/earn/actions'
import {
  allocatableEarnStrategiesForAssetSelector,
  earnApyString,
  isStrategyOnChain,
} from '@veltra/earn/strategies'
import { getUnbondingSeconds, isStrategyBonded, isStrategyFlexible } from '@veltra/earn/terms'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { assetSelector } from '@veltra/market-data/assets/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useFlowControls } from '../hooks/useFlowControls'

const DAY = 86_400
const LOADS = [earnListStrategies()]

/** How long the asset stays locked after the user has asked for it. */
const describeTerm = (t: TFunction, strategy: EarnStrategy, isOnChain: boolean) => {
  const context = isOnChain ? undefined : 'optOut'
  const days = (getUnbondingSeconds(strategy) || 0) / DAY
  if (days > 0) return t('Staking.bondedDescription', { days, count: days, context })
  return isStrategyFlexible(strategy) && t('Staking.flexibleDescription', { context })
}

/** A kind that is new goes by what is known of it. */
const nameTerm = (t: TFunction, strategy: EarnStrategy, isOnChain: boolean) => {
  const kind = isOnChain ? 'Portfolio.staking' : 'Portfolio.offChain'
  return t([
    `Staking.lockType.${strategy.lock_type.type}`,
    isStrategyBonded(strategy) ? 'Staking.lockType.bonded' : kind,
  ])
}

/** Asks for which of its terms the asset is to earn. */
export const StakingSelectTerm = () => {
  const { t } = useTranslation()
  const { navigate, closeFlow } = useNavigation()
  const params = useParams<Routes.StakingSelectTerm>()
  const asset = { assetName: params.assetId }
  const strategies = useParameterizedSelector(allocatableEarnStrategiesForAssetSelector, asset)
  const name = useParameterizedSelector(assetSelector, asset)?.name
  const terms = useLoadedRows(strategies, ...LOADS)
  const [first] = strategies
  // An asset earns in one way, whatever the terms.
  const isOnChain = !first || isStrategyOnChain(first)
  const [stake, stakeAsset] = isOnChain
    ? ['Staking.stake', 'Staking.stakeAsset']
    : ['Staking.allocate', 'Staking.optInAsset']

  const choose = (strategy: EarnStrategy) => {
    trackEvent('Term selected', { assetId: strategy.asset, term: strategy.lock_type.type })
    const next = isStrategyBonded(strategy) ? Routes.StakingBondedWarning : Routes.StakingInputAmount
    navigate(next, { ...params, strategyId: strategy.id })
  }
  return (
    <Screen
      scrollable
      header={
        <Screen.NavBar
          title={t('Staking.chooseTerm')}
          subtitle={name ? t(stakeAsset, { asset: name }) : t(stake)}
          {...useFlowControls()}
          onClose={closeFlow}
        />
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.fill}>
        <ListState of={terms} empty={t('Staking.strategyMissing')}>
          {rows => (
            <Layout spacingHorizontal={5} spacingBottom={5} gap={3}>
              {rows.map(strategy => (
                <Card key={strategy.id} accessible={!config.E2E_MODE} onPress={() => choose(strategy)}>
                  <Layout horizontal align="center" justify="between" gap={3} spacingBottom={3}>
                    <Text type="heading5">{nameTerm(t, strategy, isOnChain)}</Text>
                    <Badge
                      tone="positive"
                      text={t('Staking.percentageReward', { percentage: earnApyString(strategy) })}
                    />
                  </Layout>
                  <Text type="body2" tone="neutral">
                    {describeTerm(t, strategy, isOnChain)}
                  </Text>
                </Card>
              ))}
            </Layout>
          )}
        </ListState>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({ fill: { flexGrow: 1 } })
