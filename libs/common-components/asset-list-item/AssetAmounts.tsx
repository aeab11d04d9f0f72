/*
 * Draws a formatted balance with its asset's name and, below it, the same balance converted to the
 * quote currency. The converted line takes its price through PriceContainer, so a new price
 * redraws that line without redrawing the balance above it. It is left out while there is no
 * price, no balance or nothing to convert.
 */
import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { getCommonAssetName, underlyingAsset, unitOfAsset } from '@veltra/api/assetNames'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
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
    isShort: true,
  })
  const quoteName = getCommonAssetName(quote)
  // Stands below the hooks, which have to run in the same order in each render. Zero and a missing
  // balance both end here. Names are compared whole, so a code that merely ends like the quote
  // currency, such as PUSD beside USD, still gets its line.
  if (!balance || getCommonAssetName(underlyingAsset(assetId)) === quoteName) return null
  // Null and a price of 0 both become false and draw nothing, where a bare 0 would be drawn as a
  // child. A balance of 1234.5 at a price of 64250.1 gives 79316748.45 before formatting.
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
  const { balance } = props
  // Serves the formatter and, set after the spread props, BalanceValue as well, so that both lines
  // speak of the same asset.
  const assetId = unitOfAsset(props.assetId)
  const { getFormattedValue } = useGetFormattedValueAndCommonName({ assetId, isShort: true })
  return (
    <>
      <ZimTextDuo
        textAlign="right"
        primaryText={getFormattedValue(balance)}
        secondaryText={getCommonAssetName(underlyingAsset(assetId))}
      />
      <BalanceValue {...props} assetId={assetId} />
    </>
  )
}
