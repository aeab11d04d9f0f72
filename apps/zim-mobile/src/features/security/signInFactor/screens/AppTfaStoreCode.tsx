import { chunk } from 'es-toolkit/array'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { Button } from '@veltra/design/button'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Edit } from '@veltra/design/icons/Edit'
import { Eye } from '@veltra/design/icons/Eye'
import { EyeOff } from '@veltra/design/icons/EyeOff'
import { Lock } from '@veltra/design/icons/Lock'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { createTfaChallengeSelector } from '@veltra/security/state/selectors'
import { StepScreen } from '@veltra/security/two-factor/components/StepScreen'
import { isGoogleAuthTotpResult } from '@veltra/security/two-factor/tfaMethods'
import { Advice } from '../../components/Advice'
import { CopyKeyButton } from '../components/CopyKeyButton'
import { useLeaveForGood } from '../components/FlowSuccess'

const GROUP_LENGTH = 4

const group = (setupKey: string) =>
  chunk([...setupKey], GROUP_LENGTH)
    .map(letters => letters.join(''))
    .join(' ')

/** Makes sure that the user gets their codes back when they lose their phone. The key is shown here for the last time. */
export const AppTfaStoreCode = () => {
  const { t } = useTranslation()
  const close = useLeaveForGood()
  const challenge = useSelector(createTfaChallengeSelector)
  const [isStored, setIsStored] = useState(false)
  const [isVisible, setIsVisible] = useState(false)
  const setupKey = challenge && isGoogleAuthTotpResult(challenge) ? challenge.data : undefined

  const toggle = () => {
    setIsStored(true)
    setIsVisible(!isVisible)
  }
  return (
    <StepScreen
      onClose={close}
      footer={<Button size="lg" text={t('Security.appTfa.didIt')} disabled={!isStored} onPress={close} />}
    >
      <Layout gap={6}>
        <Layout gap={3}>
          <Text type="heading4" accessibilityRole="header">
            {t('Security.appTfa.storeCode.title')}
          </Text>
          <Text type="body2" tone="neutral">
            {t('Security.appTfa.storeCode.description')}
          </Text>
        </Layout>
        <Advice
          left={<CircleIcon icon={Lock} />}
          title={t('Security.appTfa.storeCode.passwordManagerTitle')}
          text={t('Security.appTfa.storeCode.passwordManagerDescription')}
        >
          <Layout spacingTop={3}>
            <CopyKeyButton setupKey={setupKey} onCopy={() => setIsStored(true)} />
          </Layout>
        </Advice>
        <Advice
          left={<CircleIcon icon={Edit} />}
          title={t('Security.appTfa.storeCode.pieceOfPaperTitle')}
          text={t('Security.appTfa.storeCode.pieceOfPaperDescription')}
        >
          <Layout align="start" spacingTop={3} gap={3}>
            <Button
              size="lg"
              emphasis="medium"
              iconLeft={isVisible ? EyeOff : Eye}
              text={t(isVisible ? 'Security.appTfa.hideCode' : 'Security.appTfa.viewCode')}
              onPress={toggle}
            />
            {isVisible && setupKey && <Text type="heading5">{group(setupKey)}</Text>}
          </Layout>
        </Advice>
      </Layout>
    </StepScreen>
  )
}
