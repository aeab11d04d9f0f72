import { useTranslation } from 'react-i18next'
import { GenericErrorScreen } from '@veltra/common-components/empty-states/GenericErrorScreen'
import { FundingMode } from '@veltra/funding/fundingMode'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useOpenSupportPressHandler } from '@veltra/support/useOpenSupportPressHandler'

/** Tells why PayPal or the exchange has refused, and leads to what helps. */
export const PayPalError = () => {
  const { t } = useTranslation()
  const { assetId, title, description, action } = useParams<Routes.PayPalError>()
  const { navigate, goBack: back } = useNavigation()
  const { handlePress: openSupport } = useOpenSupportPressHandler()

  const help = {
    goToDepositMethods: {
      text: t('Funding.paypal.goToDepositMethods'),
      onPress: () => navigate(Routes.SelectFundingMethod, { assetId, type: FundingMode.Deposit }),
    },
    goToAccounts: {
      text: t('Funding.paypal.goToAccounts'),
      onPress: () => navigate(Routes.PayPalManageAccounts, { assetId }),
    },
    openSupport: { text: t('Account.help.contactSupport'), onPress: () => void openSupport() },
    retry: undefined,
  }[action ?? 'retry']

  return (
    <GenericErrorScreen
      title={title}
      description={description}
      onBack={back}
      actions={
        help && [
          { ...help, emphasis: 'high' },
          { text: t('Shared.cancel'), emphasis: 'medium', onPress: back },
        ]
      }
    />
  )
}
