import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { useOpenSupportPressHandler } from '@veltra/support/useOpenSupportPressHandler'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'
import { isDeclarationRequiredInCountry } from '@veltra/user-account/marginEligibility/sentences'
import { PanelTemplate } from '../../components/PanelTemplate'

const TEXTS = 'Account.settings.marginTrading.startCertification'

/** Leads to the certification: a declaration where a law asks for one, elsewhere somebody who can help. */
export const StartMarginCertification = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const country = useSelector(accountProfileCountrySelector)
  const { handlePress: openSupport } = useOpenSupportPressHandler()
  return (
    <PanelTemplate
      title={t(`${TEXTS}.title`)}
      subtitle={t(`${TEXTS}.mainContent`)}
      primaryButtonTitle={t(`${TEXTS}.beginVerification`)}
      onPrimaryButtonPress={() =>
        isDeclarationRequiredInCountry(country)
          ? navigate(Routes.SubmitMarginEligibilityDeclarationPanel)
          : openSupport()
      }
      secondaryButtonTitle={t(`${TEXTS}.verifyLater`)}
    />
  )
}
