/*
 * Lays out an icon, a name with an optional line below it, and the amounts at the end of the row.
 * The name and the icon are looked up here from the asset's id, while AssetAmounts does the
 * formatting and conversion of the balance.
 */
import { memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { underlyingAsset, unitOfAsset } from '@veltra/api/assetNames'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Foundation } from '@veltra/design/Foundation'
import { useSpacingStyle } from '@veltra/design/hooks'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { Text } from '@veltra/design/text'
import { AssetNameGetter } from '@veltra/market-data/assets'
import { AssetAmounts } from './AssetAmounts'

/**
 * The memo compares props shallowly, so a `secondRow` element that the parent makes anew in each
 * render draws the row again.
 */
export type BaseAllocationRowProps = SpacingProps & {
  assetId: string
  /** In units of the asset. */
  balance?: number
  /** Stands under the name. */
  secondRow?: ReactNode
}

/** An asset that the user holds, with its balance and what that is worth now. */
export const BaseAllocationRow = memo(({ assetId, balance, secondRow, ...props }: BaseAllocationRowProps) => {
  // What is left in `props` is spacing. It becomes a style that follows the row's own in the array
  // and so wins over it.
  const { spacingStyle } = useSpacingStyle(props)
  // The selector gives a function rather than a name, which is then called with this row's asset.
  const getAssetName = useSelector(AssetNameGetter)
  return (
    <View style={[styles.row, spacingStyle]}>
      <AssetIcon asset={unitOfAsset(underlyingAsset(assetId))} size="lg" />
      <View style={styles.data}>
        <View style={styles.name}>
          <Text numberOfLines={2}>{getAssetName(assetId)}</Text>
          {secondRow}
        </View>
        <View style={styles.balance}>
          <AssetAmounts assetId={assetId} balance={balance} />
        </View>
      </View>
    </View>
  )
})

/**
 * The amounts take the width their text needs, up to 80% of the space beside the icon, and the
 * name wraps within what remains.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  data: {
    flex: 1,
    minHeight: 40,
    marginStart: Foundation.spacing[4],
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Foundation.spacing[3],
  },
  name: { flex: 1 },
  balance: { maxWidth: '80%', alignItems: 'flex-end', justifyContent: 'center' },
})
