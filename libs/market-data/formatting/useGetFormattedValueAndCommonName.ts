/*
 * Gives a component one formatter for an asset, and functions that build on each other: parts,
 * then the text, then the text with the name.
 */
import { getCommonAssetName, underlyingAsset } from '@veltra/api/assetNames'
import type { NumericValue } from '@veltra/app-shared/formatting/writeDecimal'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetFormatter } from './selectors'

type Props = Omit<Parameters<typeof AssetFormatter>[1], 'shouldTruncate'>

/** Formats amounts of an asset, with its name beside them if need be: "0.5 BTC". */
export const useGetFormattedValueAndCommonName = (props: Props) => {
  const formatter = useParameterizedSelector(AssetFormatter, props)
  // A staked balance goes by the name of its asset: "XBT.S" reads "BTC".
  const name = getCommonAssetName(underlyingAsset(props.assetId))

  // Null, an empty string and text that is no number are written as zero. Other values are passed
  // on unconverted, so a decimal string keeps its digits.
  const getFormattedParts = (value?: NumericValue | null) =>
    formatter.formatToParts(Number(value) ? (value ?? 0) : 0)
  const getFormattedValue = (value?: NumericValue | null) => getFormattedParts(value).formattedValue
  const getFormattedValueAndCommonName = (value?: NumericValue | null) =>
    `${getFormattedValue(value)} ${name}`

  return { formatter, getFormattedParts, getFormattedValue, getFormattedValueAndCommonName }
}
