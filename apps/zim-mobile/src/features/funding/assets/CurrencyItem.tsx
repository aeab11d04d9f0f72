import { memo } from 'react'
import { useSelector } from 'react-redux'
import { AssetAmounts } from '@veltra/common-components/asset-list-item'
import { ListItem } from '@veltra/design/list-item'
import { LoadingSpinner } from '@veltra/design/loading'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'
import { BalanceSelector } from '@veltra/portfolio/balances/selectors'

interface CurrencyItemProps {
  /** By its exchange code. */
  assetId: string
  /** Another one draws the row anew. */
  onPress: (assetId: string) => void
  /** The app still finds out what the press leads to. */
  isBusy: boolean
  /** Nobody knows what the user has. */
  isBalanceUnknown: boolean
}

/** An asset to deposit or withdraw, and what the user has of it. */
export const CurrencyItem = memo(({ assetId, onPress, isBusy, isBalanceUnknown }: CurrencyItemProps) => {
  const getAssetName = useSelector(AssetNameGetter)
  const balance = useParameterizedSelector(BalanceSelector, { assetName: assetId }) ?? 0
  return (
    <ListItem icon={<ListItem.AssetIcon asset={assetId} />} onPress={() => onPress(assetId)}>
      <ListItem.Left>
        <ListItem.LeftPrimaryLabel>{getAssetName(assetId)}</ListItem.LeftPrimaryLabel>
      </ListItem.Left>
      <ListItem.Right>
        {isBusy && <LoadingSpinner />}
        {!isBusy && !isBalanceUnknown && <AssetAmounts assetId={assetId} balance={balance} />}
      </ListItem.Right>
    </ListItem>
  )
})
