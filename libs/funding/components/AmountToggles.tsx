import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { Button, type ButtonProps } from '@veltra/design/button'
import { Trade } from '@veltra/design/icons/Trade'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'

const LOOK = { emphasis: 'none', size: 'md', iconStart: Trade } satisfies ButtonProps

interface AmountAssetToggleProps {
  /** In what the amount is entered now: the "asset" itself, or a currency. */
  activeAsset: string
  baseAsset: string
  quoteAsset: string
  testID?: string
  onToggle: () => void
}

/** Names the currency in which the amount can be entered instead. */
export const AmountAssetToggle = ({
  activeAsset,
  baseAsset,
  quoteAsset,
  testID,
  onToggle,
}: AmountAssetToggleProps) => {
  const { t } = useTranslation()
  const assetName = getCommonAssetName(activeAsset === 'asset' ? quoteAsset : baseAsset)
  return (
    <Button
      {...LOOK}
      text={t('Funding.withdrawalConfirmation.toggleTitle', { assetName })}
      testID={testID}
      onPress={onToggle}
    />
  )
}

interface AmountValueToggleProps {
  assetId: string
  amount: number
  onToggle: () => void
}

/** Tells what the amount comes to in another currency, in which it can be entered instead. */
export const AmountValueToggle = ({ assetId, amount, onToggle }: AmountValueToggleProps) => {
  const { getFormattedValueAndCommonName } = useGetFormattedValueAndCommonName({
    assetId,
    decimalPrecision: 'funding_decimals',
  })
  return <Button {...LOOK} text={getFormattedValueAndCommonName(amount)} onPress={onToggle} />
}
