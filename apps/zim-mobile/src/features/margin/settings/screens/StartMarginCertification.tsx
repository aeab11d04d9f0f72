import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { eligibilityPanelSelector } from '@veltra/margin/account/eligibility'
import { useOpenSupportPressHandler } from '@veltra/support/useOpenSupportPressHandler'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'
import { isDeclarationRequiredInCountry } from '@veltra/user-account/marginEligibility/sentences'
import { PanelTemplate } from '../../components/PanelTemplate'

const TEXTS = 'Account.settings.marginTrading.startCertification'

/**
 * Leads to the certification where a law asks for one, elsewhere to somebody who can help. Who has declared themselves
 * already may not do so anew.
 */
export const StartMarginCertification = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const isDeclarationRequired = isDeclarationRequiredInCountry(useSelector(accountProfileCountrySelector))
  const panel = useSelector(eligibilityPanelSelector)
  const { handlePress: openSupport } = useOpenSupportPressHandler()
  return (
    <PanelTemplate
      title={t(`${TEXTS}.title`)}
      subtitle={t(`${TEXTS}.mainContent`)}
      primaryButtonTitle={t(`${TEXTS}.beginVerification`)}
      onPrimaryButtonPress={() => (isDeclarationRequired && panel ? navigate(panel) : openSupport())}
      secondaryButtonTitle={t(`${TEXTS}.verifyLater`)}
    />
  )
}
