import { useTranslation } from 'react-i18next'
import { StepScreen } from '@veltra/security/two-factor/components/StepScreen'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { CircleIcon } from '@veltra/design/circle-icon'
import { User } from '@veltra/design/icons/User'
import { Yubikey } from '@veltra/design/icons/Yubikey'
import { Layout } from '@veltra/design/layout'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { asksItself } from '../../hooks/useKeyReaders'
import { Advice } from '../../components/Advice'
import { useScanCreateYubiKey, type Connection } from '../hooks/useScanCreateYubiKey'

const CONNECTIONS: readonly { connection: Connection; text: string }[] = asksItself
  ? [{ connection: 'any', text: 'Shared.continue' }]
  : [
      { connection: 'USB', text: `Security.securityKeyIntro.two.insertSecurityKey` },
      { connection: 'NFC', text: `Security.securityKeyIntro.two.holdSecurityKey` },
    ]

const CONNECT = asksItself ? 'connectSecurityKey' : 'chooseHowToConnect'

/** Has the user's device register the security key. */
export const SecurityKeyTfaIntroTwo = () => {
  const { t } = useTranslation()
  const { navigate, goBack } = useNavigation()
  const { hasFailed, isConfirming, isLoading, connection: chosen, scan } = useScanCreateYubiKey()
  return (
    <StepScreen
      progress={66}
      // The new key may count by the time the exchange answers.
      onBack={() => !isConfirming && goBack()}
      onClose={() => !isConfirming && navigate(Routes.SecurityKeyTfaCancelPanel)}
      footer={
        <Layout gap={3}>
          {CONNECTIONS.map(({ connection, text }) => (
            <Button
              key={connection}
              size="lg"
              text={t(text)}
              loading={isLoading && (asksItself || chosen === connection)}
              disabled={hasFailed || (isLoading && !!chosen && chosen !== connection)}
              onPress={() => scan(connection)}
            />
          ))}
        </Layout>
      }
    >
      <Layout gap={6}>
        <Illustration name="yubikey" />
        <Advice
          left={<CircleIcon icon={Yubikey} />}
          title={t(`Security.securityKeyIntro.two.${CONNECT}`)}
          text={t(`Security.securityKeyIntro.two.${CONNECT}Description`)}
        />
        <Advice
          left={<CircleIcon icon={User} />}
          title={t(`Security.securityKeyIntro.two.followOsInstructions`)}
          text={t(`Security.securityKeyIntro.two.followOsInstructionsDescription`)}
        />
      </Layout>
    </StepScreen>
  )
}
