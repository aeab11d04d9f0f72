import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Foundation } from '@veltra/design/Foundation'
import { Bank } from '@veltra/design/icons/Bank'
import { Mail } from '@veltra/design/icons/Mail'
import { Transfer } from '@veltra/design/icons/Transfer'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { FiatFundingFlowNavBar } from '@veltra/funding/components/FiatFundingFlowNavBar'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'

const TEXTS = 'Funding.depositInstructions'

const POINTS = [
  { icon: Bank, text: 'bullet1' },
  { icon: Transfer, text: 'bullet2' },
  { icon: Mail, text: 'bullet3' },
]

/** How money is sent from a bank, before the details of the account are shown. */
export const WireTransferInstructions = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const { assetId } = useParams<Routes.WireTransferInstructions>()
  const goOn = () => {
    trackEvent('Wire transfer instructions understood')
    navigate(Routes.SelectAccountType, { assetId })
  }
  return (
    <Screen
      scrollable
      header={<FiatFundingFlowNavBar title={t(`${TEXTS}.subtitle`)} />}
      footer={<Button spacingHorizontal={5} text={t('Funding.iUnderstand')} onPress={goOn} isBinding />}
    >
      <Screen.ScrollView contentContainerStyle={styles.content}>
        <Illustration name="deposit" />
        <Text type="heading4" textAlign="center" accessibilityRole="header">
          {t(`${TEXTS}.heading`)}
        </Text>
        {POINTS.map(({ icon, text }) => (
          <Layout key={text} horizontal align="center" gap={5}>
            <CircleIcon icon={icon} />
            <Layout flex>
              <Text>{t(`${TEXTS}.${text}`)}</Text>
            </Layout>
          </Layout>
        ))}
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: Foundation.spacing[6], gap: Foundation.spacing[6] },
})
