import { useTranslation } from 'react-i18next'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useAmountFormatter } from '@veltra/order-form/useAmountFormatter'

export const FeeInfoTradeVolume = ({ volumeInUsd }: { volumeInUsd: number }) => {
  const { t } = useTranslation()
  const dollars = useAmountFormatter('USD', { maxDecimals: 2 })
  return (
    <Layout spacingHorizontal={3}>
      <Text type="label1" tone="neutral">
        {t('Account.feeDetails.volumeTitle')}
      </Text>
      <ZimTextDuo
        type="heading2"
        secondaryType="heading5"
        primaryText={dollars.format(volumeInUsd)}
        secondaryText="USD"
      />
    </Layout>
  )
}
