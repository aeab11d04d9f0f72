import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { EarnStrategy, YieldSource } from '@veltra/api/operations/earnRecords'
import { ListItem } from '@veltra/design/list-item'
import { formatAprEstimate } from '@veltra/earn/apr'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'

interface AutoEarnItemProps {
  assetId: string
  apr?: EarnStrategy['apr_estimate']
  source: YieldSource
}

/** An asset that can earn by itself, and how much. */
export const AutoEarnItem = memo(({ assetId, apr, source }: AutoEarnItemProps) => {
  const { t } = useTranslation()
  const getAssetName = useSelector(AssetNameGetter)
  return (
    <ListItem icon={<ListItem.AssetIcon asset={assetId} />}>
      <ListItem.Left>
        <ListItem.LeftPrimaryLabel>{getAssetName(assetId)}</ListItem.LeftPrimaryLabel>
        <ListItem.SecondaryLabel>
          {t(source === 'opt_in_rewards' ? 'autoEarn.optInRewards' : 'autoEarn.staking')}
        </ListItem.SecondaryLabel>
      </ListItem.Left>
      <ListItem.Right>
        <ListItem.RightPrimaryLabel tone="positive">{formatAprEstimate(apr)}</ListItem.RightPrimaryLabel>
      </ListItem.Right>
    </ListItem>
  )
})
