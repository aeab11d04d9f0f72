import { useTranslation } from 'react-i18next'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useSheet } from '../../hooks/useSheet'
import { useCloseFlow } from '../components/SetupFlow'

const CancelResumePanel = ({ title, description }: { title: string; description: string }) => {
  const { t } = useTranslation()
  const { sheet, close } = useSheet()
  const closeFlow = useCloseFlow()
  return (
    <BottomSheet ref={sheet} title={title}>
      <Layout gap={4}>
        <Text type="body2" tone="neutral" textAlign="center" spacingBottom={3}>
          {description}
        </Text>
        <Button text={t('Security.resumeSetup')} onPress={() => close()} />
        <Button emphasis="medium" text={t('Security.cancelSetup')} onPress={() => close(closeFlow)} />
      </Layout>
    </BottomSheet>
  )
}

export const AppTfaCancelPanel = () => {
  const { t } = useTranslation()
  return (
    <CancelResumePanel
      title={t('Security.appTfa.cancelPanel.title')}
      description={t('Security.appTfa.cancelPanel.description')}
    />
  )
}

export const SecurityKeyTfaCancelPanel = () => {
  const { t } = useTranslation()
  return (
    <CancelResumePanel
      title={t('Security.securityKey.cancelPanel.title')}
      description={t('Security.securityKey.cancelPanel.description')}
    />
  )
}
