import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Trade } from '@veltra/design/icons/Trade'
import { Text } from '@veltra/design/text'
import { certificationStatusKeySelector } from '@veltra/margin/account/eligibility'
import { useRefetchEligibilityStatus } from '@veltra/margin/account/useRefetchEligibilityStatus'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isDeclarationKnownSelector } from '@veltra/user-account/marginEligibility/selectors'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { isClientCertificationVisible } from '../../visibility'

/** As which kind of investor a Canadian has certified. */
export const ClientCertificationSectionItem = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const option = useSelector(certificationStatusKeySelector)
  const isKnown = useSelector(isDeclarationKnownSelector)
  useRefetchEligibilityStatus()
  if (!useSelector(isClientCertificationVisible)) return null

  const open = () =>
    option === 'unset'
      ? navigate(Routes.SubmitCanadaClientCertification)
      : navigate(Routes.CanadaClientCertificationDescriptionPanel, { option })
  return (
    <AccountSectionItem
      isLastItem
      left={<CircleIcon icon={Trade} />}
      title={t('Account.settings.clientCertification.label')}
      right={
        isKnown && (
          <Text type="body2" tone="neutral">
            {t(`Account.settings.clientCertification.statuses.${option}`)}
          </Text>
        )
      }
      // No form before it is known what the user has certified.
      onPress={isKnown ? open : undefined}
    />
  )
}
