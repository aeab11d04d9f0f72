import { memo, type ReactNode } from 'react'
import { useSelector } from 'react-redux'
import { underlyingAsset } from '@veltra/api/assetNames'
import { AssetAmounts } from '@veltra/common-components/asset-list-item'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { Badge } from '@veltra/design/badge'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Layout } from '@veltra/design/layout'
import { ListItem } from '@veltra/design/list-item'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'

export interface BaseAllocationRowProps {
  assetId: string
  /** In units of the asset. */
  balance: number
  /** Stands under the name. */
  secondRow?: ReactNode
  index?: number
  isLast: boolean
  overrideAssetName?: string
  overrideIcon?: IconComponent
  onPress?: () => void
  autoEarnEnabled?: boolean
}

/** An asset, how much there is of it, and what that is worth now. */
export const BaseAllocationRow = memo(
  ({
    assetId,
    balance,
    secondRow,
    index,
    isLast,
    overrideAssetName,
    overrideIcon,
    onPress,
    autoEarnEnabled = false,
  }: BaseAllocationRowProps) => {
    const getAssetName = useSelector(AssetNameGetter)
    return (
      <ListItem
        onPress={onPress}
        spacingBottom={isLast ? 3 : undefined}
        icon={
          overrideIcon ? (
            <ListItem.CircleIcon icon={overrideIcon} />
          ) : (
            <ListItem.AssetIcon asset={underlyingAsset(assetId)} />
          )
        }
      >
        <ListItem.Left>
          <Layout horizontal align="center" alignSelf="stretch">
            <Layout shrink>
              <ListItem.LeftPrimaryLabel>
                {overrideAssetName ?? getAssetName(assetId)}
              </ListItem.LeftPrimaryLabel>
            </Layout>
            {autoEarnEnabled && <Badge size="sm" tone="positive" text="%" spacingStart={2} />}
          </Layout>
          {secondRow}
        </ListItem.Left>
        <ListItem.Right>
          <AssetAmounts
            assetId={assetId}
            balance={balance}
            valueTestID={addTestID('assetCurrencyBalance{{value}}', String(index ?? ''))}
          />
        </ListItem.Right>
      </ListItem>
    )
  },
)
