import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { SuccessView } from '@veltra/common-components/transfer-views'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { accountIibanSelector } from '@veltra/user-account/identity'
import { useShowBalance } from './useShowBalance'

const DEFAULT_BODY = 'Funding.depositFundsProcessed'

interface PlaidDepositSuccessViewProps {
  assetId: string
  formattedAmount: string
  body: string
  onClose: () => void
  onViewDetails?: () => void
}

export const PlaidDepositSuccessView = ({
  assetId,
  formattedAmount,
  body,
  onClose,
  onViewDetails,
}: PlaidDepositSuccessViewProps) => {
  const { t } = useTranslation()
  return (
    <SuccessView
      assetId={assetId}
      amount={formattedAmount}
      title={t('Funding.depositInitiated')}
      body={
        <Layout gap={5}>
          <Text tone="neutral" textAlign="center">
            {body}
          </Text>
          {onViewDetails && (
            <Text type="label1" tone="brand" textAlign="center" role="link" onPress={onViewDetails}>
              {t('Funding.plaid.loading.viewDepositDetailsButton')}
            </Text>
          )}
        </Layout>
      }
      onClose={onClose}
    />
  )
}

/** The bank has been told to pay; the money comes later. */
export const PlaidDepositSuccess = () => {
  const { navigate } = useNavigation()
  const { t, i18n } = useTranslation()
  const params = useParams<Routes.PlaidDepositSuccess>()
  const { assetId, amount, institutionId, institutionName, formattedAmount, infoList, customBodyI8n } = params
  const paymentReference = useSelector(accountIibanSelector)
  const tracked = {
    assetId,
    amount,
    institutionId,
    institutionName,
    ...(paymentReference && { paymentReference }),
  }
  useEffectOnce(() => trackEvent('Plaid: Deposit success view', tracked))

  const showBalance = useShowBalance(assetId)
  const viewDetails = () => {
    trackEvent('Plaid: Deposit success view deposit details', tracked)
    navigate(Routes.FiatDepositDetailsPanel, { assetId, formattedAmount, infoList })
  }
  return (
    <PlaidDepositSuccessView
      assetId={assetId}
      formattedAmount={formattedAmount}
      body={t(customBodyI8n && i18n.exists(customBodyI8n) ? customBodyI8n : DEFAULT_BODY)}
      onClose={showBalance}
      onViewDetails={infoList.length > 0 ? viewDetails : undefined}
    />
  )
}
