import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { appStateSelector } from '@veltra/app-shared/appShared'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { PoweredByPlaid } from '@veltra/common-components/brand-marks'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import { Button } from '@veltra/design/button'
import { Bank } from '@veltra/design/icons/Bank'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { isAndroid } from '@veltra/platform/os'
import { usePaymentTracking } from '../usePaymentTracking'
import { BigLoadingSpinner } from './BigLoadingSpinner'
import { usePaymentAtBank } from './usePaymentAtBank'

const TEXTS = 'Funding.plaid.loading'

/** Whether the user has been elsewhere, such as in the bank's app, and has come back. */
const useHasReactivated = () => {
  const appState = useSelector(appStateSelector)
  const [last, setLast] = useState({ appState, hasReactivated: false })
  if (last.appState !== appState) {
    setLast({ appState, hasReactivated: last.hasReactivated || appState === 'active' })
  }
  return last.hasReactivated
}

/** Lies behind Plaid while the user approves the payment at the bank. */
export const PlaidLoading = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const { assetId, amount, institutionName = '', infoList } = useParams<Routes.PlaidLoading>()
  const tracked = usePaymentTracking()
  const { getFormattedValue } = useGetFormattedValueAndCommonName({ assetId })
  const formattedAmount = getFormattedValue(amount) || '0'
  const hasReactivated = useHasReactivated()
  const { isPaying } = usePaymentAtBank(formattedAmount)
  useBlockScreenWhileLoading(isPaying)

  const viewDetails = () => {
    trackEvent('Plaid: Bank connectivity view deposit details', tracked)
    navigate(Routes.FiatDepositDetailsPanel, { assetId, formattedAmount, infoList })
  }
  return (
    <Screen scrollable footer={<PoweredByPlaid />}>
      <Screen.ScrollView contentContainerStyle={styles.fill}>
        <Layout flex align="center" justify="center" gap={4} spacingHorizontal={7}>
          <View role="progressbar" aria-label={t('Shared.loading')}>
            <BigLoadingSpinner diameter={120} />
            <View style={styles.icon}>
              <Bank size="xl" tone="primary" />
            </View>
          </View>
          <Layout>
            <Text type="heading4" textAlign="center">
              {t(`${TEXTS}.connectingWithTitle`)}
            </Text>
            <Text type="heading4" textAlign="center">
              {institutionName}
            </Text>
          </Layout>
          <Text tone="neutral" textAlign="center">
            {t(`${TEXTS}.${hasReactivated ? 'bodyHasReactivated' : 'body'}`)}
          </Text>
          {!isAndroid && (
            <Button emphasis="none" text={t(`${TEXTS}.viewDepositDetailsButton`)} onPress={viewDetails} />
          )}
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  fill: { flexGrow: 1 },
  icon: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
})
