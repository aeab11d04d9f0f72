import { isEqual } from 'es-toolkit/predicate'
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { AssetAmounts } from '@veltra/common-components/asset-list-item'
import { ListItem } from '@veltra/design/list-item'
import type { StrategyAssetData } from './getStakingAssets'

interface StakingAssetRowProps {
  strategyAssetData: StrategyAssetData
  onRowPress: (entry: StrategyAssetData) => void
}

/** An asset that can earn, and what the user has of it. */
export const StakingAssetRow = memo(
  ({ strategyAssetData, onRowPress }: StakingAssetRowProps) => {
    const { t } = useTranslation()
    const { strategy, name, balance } = strategyAssetData
    return (
      <ListItem
        icon={<ListItem.AssetIcon asset={strategy.asset} />}
        onPress={() => onRowPress(strategyAssetData)}
      >
        <ListItem.Left>
          <ListItem.LeftPrimaryLabel>{name}</ListItem.LeftPrimaryLabel>
          <ListItem.SecondaryLabel tone="positive">
            {t('Staking.percentageReward', { percentage: strategy.formattedCombinedAPR })}
          </ListItem.SecondaryLabel>
        </ListItem.Left>
        <ListItem.Right>
          <AssetAmounts assetId={strategy.asset} balance={balance ?? 0} />
        </ListItem.Right>
      </ListItem>
    )
  },
  // The list is worked out anew with each price, which the row shows by itself.
  (before, after) =>
    before.onRowPress === after.onRowPress &&
    isEqual({ ...before.strategyAssetData, price: 0 }, { ...after.strategyAssetData, price: 0 }),
)
