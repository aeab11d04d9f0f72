import { toCome } from '@veltra/framework/toCome'
import { AllocationRow } from '../../components/rows/AllocationRow'

interface StakingAllocationRowProps {
  assetId: string
  index: number
  isLast: boolean
  onPress: () => void
  reward: string
  totalAssetBalance: number
  unbondingSeconds: number | null
}

/** What the user has in one strategy, and what that pays. */
export const StakingAllocationRow = toCome(
  'The row of an allocation',
  ({ assetId, index, isLast, onPress, totalAssetBalance }: StakingAllocationRowProps) => (
    <AllocationRow
      assetId={assetId}
      balance={totalAssetBalance}
      index={index}
      isLast={isLast}
      onPress={onPress}
      eventPressName="Staked Asset Selected"
    />
  ),
)
