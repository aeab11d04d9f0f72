import { memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { FUTURES_USD_CREDIT, getCommonAssetName, underlyingAsset } from '@veltra/app-shared/assetNames'
import { AssetFormatter, useGetFormattedValueAndCommonName } from '@veltra/app-shared/formatting'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Foundation } from '@veltra/design/Foundation'
import { useSpacingStyle } from '@veltra/design/hooks'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { AssetNameGetter, isFiatAssetSelector } from '@veltra/market-data/assets'
import { PriceContainer } from './PriceContainer'

export type BaseAllocationRowProps = SpacingProps & {
  assetId: string
  /** In units of the asset. */
  balance?: number
  /** Stands under the name. */
  secondRow?: ReactNode
}

/** What a balance is worth in the user's quote currency; nothing for that currency itself. */
const BalanceValue = ({ assetId, balance }: Pick<BaseAllocationRowProps, 'assetId' | 'balance'>) => {
  const quote = useSelector(quoteSelector)
  const formatter = useParameterizedSelector(AssetFormatter, {
    assetId: quote,
    decimalPrecision: 'display_decimals',
  })
  const quoteName = getCommonAssetName(quote)
  if (!balance || getCommonAssetName(underlyingAsset(assetId)) === quoteName) return null
  return (
    <PriceContainer base={assetId} quote={quote}>
      {price =>
        !!price && (
          <ZimTextDuo
            type="body2"
            tone="neutral"
            textAlign="right"
            primaryText={formatter.format(new NumberValue(balance).multiply(price).toString())}
            secondaryText={quoteName}
          />
        )
      }
    </PriceContainer>
  )
}

/** An asset that the user holds, with its balance and what that is worth now. */
export const BaseAllocationRow = memo(({ assetId, balance, secondRow, ...props }: BaseAllocationRowProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  const getAssetName = useSelector(AssetNameGetter)
  const asset = underlyingAsset(assetId)
  // Of a coin every fraction counts, of a currency only the cents.
  const isFiat = useParameterizedSelector(isFiatAssetSelector, { assetName: asset })
  const { getFormattedValue } = useGetFormattedValueAndCommonName({
    assetId,
    decimalPrecision: isFiat ? 'display_decimals' : undefined,
  })
  return (
    <View style={[styles.row, spacingStyle]}>
      <AssetIcon asset={asset === FUTURES_USD_CREDIT ? 'USD' : asset} size="lg" />
      <View style={styles.data}>
        <View style={styles.name}>
          <Text numberOfLines={2}>{getAssetName(assetId)}</Text>
          {secondRow}
        </View>
        <View style={styles.balance}>
          <ZimTextDuo
            textAlign="right"
            primaryText={getFormattedValue(balance)}
            secondaryText={getCommonAssetName(asset)}
          />
          <BalanceValue assetId={assetId} balance={balance} />
        </View>
      </View>
    </View>
  )
})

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
