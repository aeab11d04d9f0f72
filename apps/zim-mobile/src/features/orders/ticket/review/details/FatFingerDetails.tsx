import { useTranslation } from 'react-i18next'
import { config } from '@veltra/app-shared/config'
import { formatPercentage } from '@veltra/app-shared/formatting'
import { openSupportService } from '@veltra/support/openSupportService'
import { recordError } from '@veltra/app-shared/recordError'
import { Notification } from '@veltra/design/notification'
import { FoundationText } from '@veltra/design/text'
import type { FatFinger } from '@veltra/order-form/fatFinger'
import { OrderReviewField } from './OrderReviewField'

const openArticle = () => {
  openSupportService.openArticle(config.VELTRA_SUPPORT_FAT_FINGER_ARTICLE_ID ?? '').catch(recordError)
}

export const FatFingerWarning = () => {
  const { t } = useTranslation()
  const say = (key: string) => t(`CreateTrade.OrderConfirmation.fatFinger.${key}`)
  return (
    <Notification
      tone="negative"
      textAlign="center"
      spacingBottom={9}
      renderTextWithLink={type => (
        <>
          {say('description1')}{' '}
          <FoundationText type={type} accessibilityRole="link" onPress={openArticle}>
            {say('descriptionLinkText')}
          </FoundationText>
          {'\n\n'}
          {say('description2')}
        </>
      )}
    />
  )
}

interface FatFingerDetailsProps extends FatFinger {
  /** Write a price, and an amount of the quote asset. */
  formatPrice: (value: number) => string
  formatQuote: (value: number) => string
  quoteName: string
}

/** What an order that sweeps the book is likely to come to. */
export const FatFingerDetails = ({
  formatPrice,
  formatQuote,
  quoteName,
  ...details
}: FatFingerDetailsProps) => {
  const { t } = useTranslation()
  const rows = [
    ['expectedFillPrice', formatPrice(details.averageEntryPrice), quoteName],
    ['expectedLoss', formatQuote(details.expectedLoss), quoteName],
    ['expectedSlippage', formatPercentage(details.slippage), '%'],
  ] as const
  return (
    <>
      <FatFingerWarning />
      {rows.map(([key, value, unit]) => (
        <OrderReviewField
          key={key}
          label={t(`CreateTrade.OrderConfirmation.fatFinger.${key}`)}
          value={value}
          quoteName={unit}
          tone="negative"
        />
      ))}
    </>
  )
}
