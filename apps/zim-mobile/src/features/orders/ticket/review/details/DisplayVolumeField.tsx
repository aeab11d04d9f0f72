import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/app-shared/assetNames'
import { useGetFormattedValueAndCommonName } from '@veltra/app-shared/formatting'
import { OrderReviewField } from './OrderReviewField'

/** How much of an iceberg others see. */
export const DisplayVolumeField = ({ base, displayVolume }: { base: string; displayVolume: number }) => {
  const { t } = useTranslation()
  const { getFormattedValue } = useGetFormattedValueAndCommonName({
    assetId: base,
    decimalPrecision: 'decimals',
  })
  return (
    <OrderReviewField
      label={t('CreateTrade.OrderConfirmation.headings.displayVolume')}
      value={getFormattedValue(displayVolume)}
      quoteName={getCommonAssetName(base)}
    />
  )
}
