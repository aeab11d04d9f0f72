import { getCommonAssetName } from '@veltra/api/assetNames'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useToggleAssetValue } from '@veltra/funding/amounts/useToggleAssetValue'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'

const BITCOIN = 'XBT'
const decimalPrecision = 'funding_decimals'

/** In Bitcoin, and what that is in the user's currency while there is a price. */
export const InvoiceAmount = ({ amount }: { amount: number }) => {
  const { otherAssetId: quote, getOppositeConvertedValue } = useToggleAssetValue({ assetId: BITCOIN })
  const bitcoin = useGetFormattedValueAndCommonName({ assetId: BITCOIN, decimalPrecision })
  const currency = useGetFormattedValueAndCommonName({ assetId: quote, decimalPrecision })
  const value = getOppositeConvertedValue(amount)
  return (
    <Layout align="center" gap={2}>
      <ZimTextDuo
        type="heading2"
        textAlign="center"
        primaryText={bitcoin.getFormattedValue(amount)}
        secondaryText={getCommonAssetName(BITCOIN)}
      />
      {quote !== BITCOIN && value > 0 && (
        <Text tone="neutral" textAlign="center">
          = {currency.getFormattedValueAndCommonName(value)}
        </Text>
      )}
    </Layout>
  )
}
