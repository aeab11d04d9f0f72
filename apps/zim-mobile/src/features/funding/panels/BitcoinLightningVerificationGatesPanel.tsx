import { useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useVerifyButton } from '@veltra/onboarding/useVerifyButton'

const EVENT = 'Verification gates - Bitcoin lightning panel'
const TEXTS = 'Funding.bitcoinLightning.verificationGates'

/** Deposits over Lightning are only for who is verified. */
export const BitcoinLightningVerificationGatesPanel = () => {
  const { t } = useTranslation()
  const { buttonTitle, onVerifyPress } = useVerifyButton()
  const sheet = useBottomSheetRef()
  const leave = (event: string, next = () => {}) => {
    trackEvent(`${EVENT} - ${event} pressed`)
    sheet.current?.leadOn(next)
  }
  return (
    <BottomSheet ref={sheet} title={t(`${TEXTS}.panelTitle`)}>
      <Text tone="neutral" textAlign="center">
        {t(`${TEXTS}.panelSubtitle`)}
      </Text>
      <Layout gap={4} spacingTop={6}>
        <Button text={t(buttonTitle)} onPress={() => leave('Verify', onVerifyPress)} />
        <Button
          emphasis="medium"
          tone="negative"
          text={t('ONBOARDING.ACCOUNT_ACTIVATED.ABANDON_PANEL.CANCEL_LABEL')}
          onPress={() => leave('Verify later')}
        />
      </Layout>
    </BottomSheet>
  )
}
