import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { getCommonAssetName, underlyingAsset } from '@veltra/api/assetNames'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { isFiatAssetSelector } from '@veltra/market-data/assets'
import { PriceContainer } from './PriceContainer'

interface AssetAmountsProps {
  assetId: string
  /** In units of the asset. */
  balance?: number
  valueTestID?: string
}

/** What a balance is worth in the user's quote currency; nothing for that currency itself. */
const BalanceValue = ({ assetId, balance, valueTestID }: AssetAmountsProps) => {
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
            testID={valueTestID}
          />
        )
      }
    </PriceContainer>
  )
}

/** A balance, and under it what that is worth now. */
export const AssetAmounts = (props: AssetAmountsProps) => {
  const { assetId, balance } = props
  const asset = underlyingAsset(assetId)
  // Of a coin every fraction counts, of a currency only the cents.
  const isFiat = useParameterizedSelector(isFiatAssetSelector, { assetName: asset })
  const { getFormattedValue } = useGetFormattedValueAndCommonName({
    assetId,
    decimalPrecision: isFiat ? 'display_decimals' : undefined,
  })
  return (
    <>
      <ZimTextDuo
        textAlign="right"
        primaryText={getFormattedValue(balance)}
        secondaryText={getCommonAssetName(asset)}
      />
      <BalanceValue {...props} />
    </>
  )
}
