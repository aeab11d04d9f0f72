import { getCommonAssetName } from '@veltra/api/assetNames'
import { ZimTextDuo } from '@veltra/design/text-duo'

interface AmountTextProps {
  assetId: string
  /** Formatted, without its unit. */
  amount: string
}

export const AmountText = ({ assetId, amount }: AmountTextProps) => (
  <ZimTextDuo primaryText={amount} secondaryText={getCommonAssetName(assetId)} />
)
