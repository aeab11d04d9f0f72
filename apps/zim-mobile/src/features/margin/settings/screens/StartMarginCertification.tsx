import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { useOpenSupportPressHandler } from '@veltra/support/useOpenSupportPressHandler'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'
import { isDeclarationRequiredInCountry } from '@veltra/user-account/marginEligibility/sentences'
import { PanelTemplate } from '../../components/PanelTemplate'

const TEXTS = 'Account.settings.marginTrading.startCertification'

/** Leads to the certification: a declaration where a law asks for one, elsewhere somebody who can help. */
export const StartMarginCertification = () => {
  const { t } = useTranslation()
  const country = useSelector(accountProfileCountrySelector)
  const { handlePress: openSupport } = useOpenSupportPressHandler()
  return (
    <PanelTemplate
      title={t(`${TEXTS}.title`)}
      subtitle={t(`${TEXTS}.mainContent`)}
      primaryButtonTitle={t(`${TEXTS}.beginVerification`)}
      onPrimaryButtonPress={() =>
        isDeclarationRequiredInCountry(country)
          ? navigationService.navigate(Routes.SubmitMarginEligibilityDeclarationPanel)
          : openSupport()
      }
      secondaryButtonTitle={t(`${TEXTS}.verifyLater`)}
    />
  )
}
