import { useTranslation } from 'react-i18next'
import { translateApiErrorCode } from '@veltra/api/errorCodes'
import { GenericErrorScreen } from '@veltra/common-components/empty-states/GenericErrorScreen'
import { getInteracApiErrorTranslations } from '@veltra/funding/interac/getInteracApiErrorTranslations'
import type { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'

/** Why nothing has moved. The review below can be confirmed again. */
export const InteracError = () => {
  const { t } = useTranslation()
  const { error } = useParams<Routes.InteracError>()
  const texts = getInteracApiErrorTranslations(error)
  return (
    <GenericErrorScreen
      title={texts?.title ?? t('Shared.error')}
      description={
        texts?.body ??
        translateApiErrorCode(error, { defaultMessage: 'Funding.interac.confirmation.error.generic' })
      }
      onBack={useNavigation().goBack}
    />
  )
}
