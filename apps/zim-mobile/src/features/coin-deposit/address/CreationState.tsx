import { useTranslation } from 'react-i18next'
import { translateApiErrorCode, type ApiErrorCode } from '@veltra/api/errorCodes'
import { CircleIcon } from '@veltra/design/circle-icon'
import { WarningCircle } from '@veltra/design/icons/WarningCircle'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Text } from '@veltra/design/text'

/** Stands in place of an address that is still to be made. */
export const CreationRuns = ({ isWaitingForTfa }: { isWaitingForTfa: boolean }) => {
  const { t } = useTranslation()
  return (
    <Layout align="center" gap={4}>
      {!isWaitingForTfa && <LoadingSpinner isLarge />}
      <Text type="heading4" textAlign="center" spacingTop={5}>
        {t(isWaitingForTfa ? 'Funding.generatingAddressHasTfa' : 'Funding.generatingAddressTitle')}
      </Text>
      <Text tone="dimmed" textAlign="center">
        {t(isWaitingForTfa ? 'Funding.generatingAddressTfaNeeded' : 'Funding.generatingAddressSubtitle')}
      </Text>
    </Layout>
  )
}

export const CreationFailed = ({ error, isLightning }: { error: ApiErrorCode; isLightning: boolean }) => {
  const { t } = useTranslation()
  const defaultMessage = isLightning
    ? 'Funding.bitcoinLightning.invoiceGenerationError'
    : 'Funding.generatingAddressError'
  return (
    <Layout role="alert" align="center" gap={4}>
      <CircleIcon icon={WarningCircle} tone="warning" size="xl" />
      <Text type="heading4" textAlign="center" spacingTop={5}>
        {t('Shared.error')}
      </Text>
      <Text tone="neutral" textAlign="center">
        {translateApiErrorCode(error, { defaultMessage })}
      </Text>
    </Layout>
  )
}
