import { memo } from 'react'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { autoEarnEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { formatAprEstimate } from '@veltra/earn/apr'
import { useAutoEarnAssets, useAutoEarnMetadata } from '@veltra/earn/autoEarnQueries'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { AutoEarnCard, AutoEarnRow } from '../../components/AutoEarnCard'

/** What the asset earns by itself. */
export const PortfolioAssetAutoEarn = memo(({ assetId }: { assetId: string }) => {
  const isEnabled = useSelector(autoEarnEnabledSelector)
  const { assets, isKnown } = useAutoEarnAssets({ enabled: false, notifyOnChangeProps: ['data'] })
  const { isStakingAutoEarnActive, isOptInRewardsAutoEarnActive } = useAutoEarnMetadata({ enabled: false })
  const { getFormattedValue } = useGetFormattedValueAndCommonName({ assetId })
  const entry = assets[assetId]
  const isActive = { staking: isStakingAutoEarnActive, opt_in_rewards: isOptInRewardsAutoEarnActive }
  if (!isEnabled || !entry || !isActive[entry.yield_source.type]) return null

  const amounts = {
    earningOn: entry.amount_allocated?.total.native,
    rewardsEarned: entry.total_rewarded?.native,
  }
  return (
    <AutoEarnCard>
      <AutoEarnRow label="Portfolio.apr" value={formatAprEstimate(entry.apr_estimate)} rightTone="positive" />
      {Object.entries(amounts).map(([key, amount]) => (
        <AutoEarnRow
          key={key}
          label={`Portfolio.autoEarn.${key}`}
          value={isKnown ? getFormattedValue(amount) : undefined}
          unit={getCommonAssetName(assetId)}
        />
      ))}
    </AutoEarnCard>
  )
})
