import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { API_CONNECTION_ERROR, translateApiErrorCode } from '@veltra/api/errorCodes'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { GenericErrorScreen } from '@veltra/common-components/empty-states'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { FieldError } from '@veltra/funding/withdrawals/actions'
import {
  withdrawalChangeErrorSelector,
  withdrawalErrorsSelector,
} from '@veltra/funding/withdrawals/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { DUPLICATE } from '../../duplicate'

interface FiatAddressSubmitErrorViewProps {
  errors: readonly FieldError[]
  /** What no change of the details would mend. */
  reason?: string
  /** Nobody can tell whether the account has been saved. */
  isUnknown?: boolean
  onBack: () => void
  onClose: () => void
}

export const FiatAddressSubmitErrorView = ({
  errors,
  reason,
  isUnknown = false,
  onBack,
  onClose,
}: FiatAddressSubmitErrorViewProps) => {
  const { t } = useTranslation()
  const texts = `Funding.newFiatAddress.submitError.${isUnknown ? 'unknown.' : ''}`
  const explain = (message = '') => message.replace(DUPLICATE, t('API_ERROR.FUNDING.DUPLICATE_WITHDRAW_KEY'))
  return (
    <GenericErrorScreen
      title={t(`${texts}title`)}
      description={explain(reason) || t(`${texts}body`)}
      actions={[
        { text: t('Funding.newFiatAddress.submitError.tryAgain'), emphasis: 'high', onPress: onBack },
        { text: t('Funding.newFiatAddress.submitError.close'), emphasis: 'medium', onPress: onClose },
      ]}
    >
      <Layout gap={2} spacingTop={5}>
        {errors.map(({ type, errorClass, field, msg }) => (
          <Text key={[type, errorClass, field, msg].join()} tone="negative" textAlign="center">
            {explain(msg)}
          </Text>
        ))}
      </Layout>
    </GenericErrorScreen>
  )
}

/** Why a bank account was not saved. Back on the screen before, the refused fields are marked. */
export const FiatAddressSubmitError = () => {
  const { navigate, goBack: back } = useNavigation()
  const error = useSelector(withdrawalChangeErrorSelector)
  const errors = useSelector(withdrawalErrorsSelector) ?? []
  const isUnknown = error === API_CONNECTION_ERROR
  // Of what is no fault of one field, the app speaks in the user's language.
  const isGeneral = error && !isUnknown && !errors.some(({ field, msg }) => field || msg === DUPLICATE)
  const reason = isGeneral ? translateApiErrorCode(error, { defaultMessage: errors[0]?.msg }) : undefined
  const step = Routes.FiatAddressSubmitError
  return (
    <FiatAddressSubmitErrorView
      errors={isGeneral ? [] : errors}
      reason={reason}
      isUnknown={isUnknown}
      onBack={() => {
        trackEvent('Retry New Fiat Address Pressed', { step })
        back()
      }}
      onClose={() => {
        trackEvent('Close New Fiat Address Pressed', { step })
        navigate(Routes.Root)
      }}
    />
  )
}
