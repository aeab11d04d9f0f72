import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { useAmountFormatter } from '@veltra/order-form/useAmountFormatter'
import { OrderReviewField } from './OrderReviewField'

/** How much of an iceberg others see. */
export const DisplayVolumeField = ({ base, displayVolume }: { base: string; displayVolume: number }) => {
  const { t } = useTranslation()
  const formatter = useAmountFormatter(base)
  return (
    <OrderReviewField
      label={t('CreateTrade.OrderConfirmation.headings.displayVolume')}
      value={formatter.format(displayVolume)}
      quoteName={getCommonAssetName(base)}
    />
  )
}
