import { useTranslation } from 'react-i18next'
import { ApiErrorCode, findTextOfCode } from '@veltra/api/errorCodes'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { GenericErrorScreen } from '@veltra/common-components/empty-states/GenericErrorScreen'
import type { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'

/** A bank in the USA couldn't be linked, removed or asked for money. */
export const PlaidNewDepositError = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const { descriptioni18n } = useParams<Routes.PlaidNewDepositError>()
  useAndroidBackButton(() => {
    goBack()
    return true
  })
  const description = findTextOfCode(ApiErrorCode.from(descriptioni18n)) ?? 'API_ERROR.FUNDING.PLAID_GENERIC'
  return <GenericErrorScreen title={t('Shared.error')} description={t(description)} onBack={goBack} />
}
