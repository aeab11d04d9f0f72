import { useTranslation } from 'react-i18next'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

const KEY = 'Funding.plaid.confirmationPanel'

/** Asks who is about to leave while their bank is being linked. */
export const PlaidConfirmationPanel = () => {
  const { t } = useTranslation()
  const { goBack, navigate } = useNavigation()
  return (
    <BottomSheet title={t(`${KEY}.title`)}>
      <Layout gap={5}>
        <Text type="body1" tone="neutral" textAlign="center">
          {t(`${KEY}.description`)}
        </Text>
        <Layout gap={3}>
          <Button text={t(`${KEY}.leave`)} onPress={() => navigate(Routes.Root)} />
          <Button emphasis="medium" text={t(`${KEY}.wait`)} onPress={goBack} />
        </Layout>
      </Layout>
    </BottomSheet>
  )
}
