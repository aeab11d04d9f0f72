import { getCommonAssetName } from '@veltra/api/assetNames'
import { NumberWithCurrency } from '@veltra/order-form/NumberWithCurrency'
import { OptionRow } from '@veltra/order-form/rows/OptionRow'

/** What the order may spend. */
export const AvailableBalance = ({ value, asset }: { value: string; asset: string }) => (
  <OptionRow
    label="CreateTrade.availableBalance"
    tooltip="CreateTrade.tooltip.availableBalance"
    product="spotMargin"
    isUsingBottomSheet
  >
    <NumberWithCurrency value={value} asset={getCommonAssetName(asset)} />
  </OptionRow>
)
