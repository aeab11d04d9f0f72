import { useTranslation } from 'react-i18next'
import { config } from '@veltra/app-shared/config'
import { StepScreen } from '@veltra/security/two-factor/components/StepScreen'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { CircleIcon } from '@veltra/design/circle-icon'
import { User } from '@veltra/design/icons/User'
import { Yubikey } from '@veltra/design/icons/Yubikey'
import { Layout } from '@veltra/design/layout'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { HelpLink } from '../../components/HelpLink'
import { Advice } from '../../components/Advice'

/** Tells what the user needs before they register a security key. */
export const SecurityKeyTfaIntroOne = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <StepScreen
      progress={33}
      onClose={() => navigate(Routes.SecurityKeyTfaCancelPanel)}
      footer={
        <Button
          size="lg"
          text={t('Shared.continue')}
          onPress={() => navigate(Routes.SecurityKeyTfaIntroTwo)}
        />
      }
    >
      <Layout gap={6}>
        <Illustration name="warning" />
        <Advice
          left={<CircleIcon icon={Yubikey} />}
          title={t(`Security.securityKeyIntro.one.securityKeyReady`)}
          text={t(`Security.securityKeyIntro.one.securityKeyReadyDescription`)}
        />
        <Advice
          left={<CircleIcon icon={User} />}
          title={t(`Security.securityKeyIntro.one.checkDevice`)}
          text={t(`Security.securityKeyIntro.one.checkDeviceDescription`)}
        >
          <HelpLink text={t('Shared.learnMore')} articleId={config.VELTRA_SUPPORT_SECURITY_KEY_ARTICLE_ID} />
        </Advice>
      </Layout>
    </StepScreen>
  )
}
