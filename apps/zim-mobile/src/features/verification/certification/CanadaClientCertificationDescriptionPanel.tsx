import { useTranslation } from 'react-i18next'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { useOpenSupportPressHandler } from '@veltra/support/useOpenSupportPressHandler'
import { CertificationMeaning } from './CertificationMeaning'

const TEXTS = 'Account.settings.clientCertification'

/** Tells what the user has certified, and who can change it. */
export const CanadaClientCertificationDescriptionPanel = () => {
  const { t } = useTranslation()
  const { option } = useParams<Routes.CanadaClientCertificationDescriptionPanel>()
  const { handlePress } = useOpenSupportPressHandler()
  return (
    <BottomSheet title={t(`${TEXTS}.statuses.${option}`)}>
      <Layout gap={6} align="center" spacingHorizontal={3}>
        <CertificationMeaning option={option} />
        <Text type="body2" tone="neutral" textAlign="center">
          {t(`${TEXTS}.descriptions.contactSupport`)}
        </Text>
        <Text type="label1" tone="brand" textAlign="center" role="link" onPress={() => void handlePress()}>
          {t('Account.help.contactSupport')}
        </Text>
      </Layout>
    </BottomSheet>
  )
}
