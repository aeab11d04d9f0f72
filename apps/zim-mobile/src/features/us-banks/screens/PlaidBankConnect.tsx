import { Trans, useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { PlaidConnectionView } from '../components/PlaidConnectionView'

/** Tells what linking a bank is good for, before Plaid opens. */
export const PlaidBankConnect = () => {
  const { t } = useTranslation()
  const { navigate, replace, goBack, closeFlow } = useNavigation()
  const params = useParams<Routes.PlaidBankConnect>()

  const track = (event: string, next: () => void) => () => {
    trackEvent(event, { ...params })
    next()
  }
  return (
    <PlaidConnectionView
      title={t('Funding.connectBank')}
      text={t('Funding.plaid.connectYourBank')}
      onBack={track('Plaid: Bank connect cancel', goBack)}
      onClose={closeFlow}
      footer={
        <Layout gap={4} spacingHorizontal={5}>
          <Button
            text={t('Funding.connectAccount')}
            onPress={track('Plaid: Connect bank account', () => replace(Routes.PlaidBankConnecting, params))}
          />
          <Text type="caption1" tone="neutral" textAlign="center">
            <Trans
              i18nKey="Funding.plaid.connectTerms"
              components={[
                <Text key="before" type="caption1" tone="neutral" />,
                <Text
                  key="link"
                  type="caption1"
                  tone="brand"
                  role="link"
                  onPress={track('Plaid: Connect account terms', () =>
                    navigate(Routes.PlaidBankConnectTerms),
                  )}
                />,
                <Text key="after" type="caption1" tone="neutral" />,
              ]}
            />
          </Text>
        </Layout>
      }
    />
  )
}
