import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { AllocationRow } from '../../components/rows/AllocationRow'

interface StakingAllocationRowProps {
  assetId: string
  index: number
  isLast: boolean
  onPress: () => void
  /** Per cent a year. */
  reward: string
  totalAssetBalance: number
  unbondingSeconds: number | null
}

const DAY = 86_400

export const unbondingDays = (seconds?: number | string | null) => Number(seconds || 0) / DAY

const getTermKey = (assetId: string, days: number) => {
  // How long ether takes to come back depends on the queue of its chain.
  if (assetId.startsWith('ETH')) return 'Staking.bonded'
  return days ? 'Staking.bondedDays' : 'Staking.flexible'
}

/** What the user has in one strategy, and what that pays. */
export const StakingAllocationRow = memo(
  ({ reward, totalAssetBalance, unbondingSeconds, ...props }: StakingAllocationRowProps) => {
    const { t } = useTranslation()
    const days = unbondingDays(unbondingSeconds)
    return (
      <AllocationRow
        {...props}
        balance={totalAssetBalance}
        eventPressName="Staked Asset Selected"
        secondRow={
          <Layout horizontal wrap gap={2}>
            {!!reward && (
              <Text type="body2" tone="positive">
                {t('Portfolio.percentageReward', { percentage: reward })}
              </Text>
            )}
            <Text type="body2">{t(getTermKey(props.assetId, days), { days, count: days })}</Text>
          </Layout>
        }
      />
    )
  },
)
