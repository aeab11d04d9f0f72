import { memo } from 'react'
import { underlyingAsset } from '@veltra/api/assetNames'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { BaseAllocationRow, type BaseAllocationRowProps } from './BaseAllocationRow'

export interface AllocationRowProps extends Omit<
  BaseAllocationRowProps,
  'overrideAssetName' | 'overrideIcon'
> {
  /** Counts the presses. */
  eventPressName: string
}

/** The row of an asset that leads to its page, unless told otherwise. */
export const AllocationRow = memo(({ assetId, eventPressName, onPress, ...props }: AllocationRowProps) => {
  const { navigate } = useNavigation()
  const isFiat = useParameterizedSelector(isFiatAssetSelector, { assetName: assetId })
  const asset = underlyingAsset(assetId)
  const open = () => {
    trackEvent(eventPressName, { assetId })
    if (onPress) onPress()
    else navigate(Routes.PortfolioAsset, { assetId: asset, isFiat })
  }
  return <BaseAllocationRow {...props} assetId={asset} onPress={open} />
})
