import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { LoadNotice } from '@veltra/common-components/list-state/LoadNotice'
import { Button } from '@veltra/design/button'
import { Card } from '@veltra/design/card'
import { Foundation } from '@veltra/design/Foundation'
import { Share } from '@veltra/design/icons/Share'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { FiatFundingFlowNavBar } from '@veltra/funding/components/FiatFundingFlowNavBar'
import { depositAmountSelector } from '@veltra/funding/depositDraft'
import { shareFiatDetails } from '@veltra/funding/details/shareFiatDetails'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { DetailRows } from '../components/DetailRows'
import { SelectNetwork } from '../components/SelectNetwork'
import { useBankDetails } from '../hooks/useBankDetails'

const Spinner = () => (
  <Layout align="center" spacingVertical={7}>
    <LoadingSpinner />
  </Layout>
)

/** Where the user sends the money from their bank, and what to write on the transfer. */
export const BankDetails = () => {
  const { t } = useTranslation()
  const { assetId } = useParams<Routes.BankDetails>()
  const { resetTo } = useNavigation()
  const amount = useSelector(depositAmountSelector)
  const { method, details, isActivating, isMissing, retry, choose } = useBankDetails(assetId)
  const title = t('Funding.bankDetails.navTitle')

  const share = () => {
    if (!method || !details) return
    trackEvent('Bank details shared')
    void shareFiatDetails(assetId, details, method.name, title, true)
  }
  const report = () => {
    trackEvent('I made a deposit pressed', { amount })
    resetTo(Routes.WireDepositInitiated, { assetId })
  }

  const drawDetails = () => {
    if (details) return <DetailRows assetId={assetId} method={method?.name} details={details} />
    return isMissing ? <LoadNotice texts={[t('Components.listState.failed')]} onRetry={retry} /> : <Spinner />
  }
  return (
    <Screen
      scrollable
      header={<FiatFundingFlowNavBar title={title} />}
      footer={<Button spacingHorizontal={5} text={t('Funding.bankDetails.cta')} onPress={report} />}
    >
      <Screen.ScrollView contentContainerStyle={styles.content}>
        {isActivating ? (
          <Spinner />
        ) : (
          <>
            <Card>
              <Layout gap={5}>
                <Layout horizontal align="center" justify="between" gap={4} wrap>
                  <Layout shrink>
                    <Text>{title}</Text>
                  </Layout>
                  <Button
                    size="sm"
                    tone="neutral"
                    emphasis="medium"
                    iconStart={Share}
                    text={t('Funding.share')}
                    disabled={!details}
                    onPress={share}
                  />
                </Layout>
                {drawDetails()}
              </Layout>
            </Card>
            <SelectNetwork assetId={assetId} depositMethod={method} setSelectedMethod={choose} />
          </>
        )}
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { padding: Foundation.spacing[5], gap: Foundation.spacing[5] },
})
