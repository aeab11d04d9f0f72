import { useTranslation } from 'react-i18next'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { LoadNotice } from '@veltra/common-components/list-state/LoadNotice'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { VerificationStatus } from '@veltra/onboarding/verification'
import type { useVerifyPanel } from './useVerifyPanel'

interface VerifyFirstPanelProps {
  title: string
  text: string
  panel: ReturnType<typeof useVerifyPanel>
}

/** The user has something to do, which can wait. */
const BEFORE_REVIEW: readonly VerificationStatus[] = ['notStarted', 'actionRequired']

/** Says what the user has to be verified for, and leads on. */
export const VerifyFirstPanel = ({ title, text, panel }: VerifyFirstPanelProps) => {
  const { t } = useTranslation()
  const { sheet, status, hasFailed, reload, buttonTitle, verify, close } = panel
  return (
    <BottomSheet ref={sheet} title={title}>
      <Text type="body1" tone="neutral" textAlign="center">
        {text}
      </Text>
      <Layout gap={3} spacingTop={7}>
        {hasFailed ? (
          <Layout align="center">
            <LoadNotice texts={[t('Components.listState.failed')]} onRetry={reload} />
          </Layout>
        ) : (
          <Button text={buttonTitle} loading={status === 'notLoaded'} onPress={verify} />
        )}
        {BEFORE_REVIEW.includes(status) && (
          <Button
            emphasis="medium"
            tone="negative"
            text={t('ONBOARDING.DepositAdditionalVerification.verifyLater')}
            onPress={close}
          />
        )}
      </Layout>
    </BottomSheet>
  )
}
