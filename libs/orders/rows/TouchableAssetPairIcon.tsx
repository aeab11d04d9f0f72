/*
 * Wraps a market's large icon in a button that opens the details of that asset pair.
 */
import { ZimAssetPairIcon } from '@veltra/design/asset-icon'
import { Layout } from '@veltra/design/layout'
import { Touchable } from '@veltra/design/touchable'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { getCommonAssetName } from '@veltra/api/assetNames'

interface TouchableAssetPairIconProps {
  /** Exchange codes. */
  base: string
  quote: string
  /**
   * Goes along to the details screen, but neither the icon nor the label shows it.
   */
  instrument?: string
}

/** The icon of a market; a press opens it. */
export const TouchableAssetPairIcon = ({ base, quote, instrument }: TouchableAssetPairIconProps) => {
  const { navigate } = useNavigation()
  // The label reads out the common asset names, whereas navigation gets the exchange codes
  // unchanged; the two must not be swapped.
  return (
    <Layout flex align="center">
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={`${getCommonAssetName(base)}/${getCommonAssetName(quote)}`}
        activeOpacity={0.6}
        onPress={() =>
          navigate(Routes.AssetPairDetails, { baseSymbol: base, quoteSymbol: quote, instrument })
        }
      >
        <ZimAssetPairIcon base={base} quote={quote} size="xl" />
      </Touchable>
    </Layout>
  )
}
