import { useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { PoweredByPlaid } from '@veltra/common-components/brand-marks'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { useNavigation } from '@veltra/navigation/useNavigation'

const TERMS = 'Funding.plaid.connectBankTerms'
const PARAGRAPHS = [1, 2, 3, 4]

/** What the exchange and Plaid learn about the user's bank account. */
export const PlaidBankConnectTerms = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const close = () => {
    trackEvent('Plaid: Bank connect terms screen close')
    goBack()
  }
  return (
    <Screen
      scrollable
      header={
        <Screen.NavBar title={t(`${TERMS}.title`)} onClose={close}>
          <PoweredByPlaid />
        </Screen.NavBar>
      }
    >
      <Screen.ScrollView>
        <Layout gap={5} spacing={5}>
          {PARAGRAPHS.map(number => (
            <Text key={number} type="body1">
              {t(`${TERMS}.paragraph${number}`)}
            </Text>
          ))}
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
