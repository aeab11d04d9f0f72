import { memo } from 'react'
import { getCommonAssetName, unitOfAsset } from '@veltra/api/assetNames'
import { getBalancePercentage } from '@veltra/app-shared/utils/numbers'
import { BaseAllocationRow } from '@veltra/common-components/asset-list-item/BaseAllocationRow'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { Text } from '@veltra/design/text'

interface BalanceAllocationRowProps extends SpacingProps {
  assetId: string
  balance: number
  /** Of the balance, in the user's currency. */
  value: number
  /** Null where the row names its asset instead of a share. */
  totalPortfolioBalance: number | null
}

/** What the user holds of an asset, and which part of everything that is. */
export const BalanceAllocationRow = memo(
  ({ assetId, balance, value, totalPortfolioBalance, ...spacingProps }: BalanceAllocationRowProps) => (
    <BaseAllocationRow
      {...spacingProps}
      assetId={assetId}
      balance={balance}
      secondRow={
        <Text type="body2" tone="neutral">
          {totalPortfolioBalance === null
            ? getCommonAssetName(unitOfAsset(assetId))
            : `${getBalancePercentage(value, totalPortfolioBalance)} %`}
        </Text>
      }
    />
  ),
)
