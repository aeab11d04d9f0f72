import { useTranslation } from 'react-i18next'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isAndroid } from '@veltra/platform/os'
import { SecurityAboveEverything as InformationView } from '@veltra/security/two-factor/screens/SecurityAboveEverything'

export const SecurityAboveEverything = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const describe = (entry: string) => ({
    title: t(`Security.aboveEverything.${entry}Title`),
    text: t(`Security.aboveEverything.${entry}Subtitle`),
    buttonText: t(`Security.aboveEverything.${entry}Cta`),
  })
  return (
    <InformationView
      {...(isAndroid ? { onBack: goBack } : { onClose: goBack })}
      translations={{
        supportArticles: describe('support'),
        videoGuides: describe('video'),
        securityAtVeltra: describe('veltra'),
        veltraSecurityLabs: describe('labs'),
      }}
    />
  )
}
