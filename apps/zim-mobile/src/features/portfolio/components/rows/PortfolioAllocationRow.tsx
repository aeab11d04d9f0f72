import { memo } from 'react'
import { getBalancePercentage } from '@veltra/app-shared/utils/numbers'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { ListItem } from '@veltra/design/list-item'
import { DISPLAY_NULL_NUMBER } from '@veltra/market-data/constants'
import { AllocationRow, type AllocationRowProps } from './AllocationRow'

interface Share {
  /** What the share is counted of; zero while it can't be told. */
  totalPortfolioBalance: number
  /** In units of the asset. */
  totalAssetBalance: number
  /** Of one unit; absent while it can't be told. */
  assetPrice?: number | null
  index?: number
}

/** The share that an asset has in the portfolio. */
export const PortfolioAllocationPercentage = ({
  totalPortfolioBalance,
  totalAssetBalance,
  assetPrice,
  index,
}: Share) => (
  <ListItem.SecondaryLabel testID={addTestID('assetAllocationPercentage{{value}}', String(index ?? ''))}>
    {totalPortfolioBalance === 0
      ? DISPLAY_NULL_NUMBER
      : `${getBalancePercentage((assetPrice ?? 0) * totalAssetBalance, totalPortfolioBalance)} %`}
  </ListItem.SecondaryLabel>
)

type PortfolioAllocationRowProps = Share & Omit<AllocationRowProps, 'balance' | 'secondRow' | 'onPress'>

export const PortfolioAllocationRow = memo(
  ({ totalPortfolioBalance, totalAssetBalance, assetPrice, ...props }: PortfolioAllocationRowProps) => (
    <AllocationRow
      {...props}
      balance={totalAssetBalance}
      secondRow={
        <PortfolioAllocationPercentage
          totalPortfolioBalance={totalPortfolioBalance}
          totalAssetBalance={totalAssetBalance}
          assetPrice={assetPrice}
          index={props.index}
        />
      }
    />
  ),
)
