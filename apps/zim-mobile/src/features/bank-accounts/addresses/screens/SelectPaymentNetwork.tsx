import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import { fundingMethodDisplayMapperSelector } from '@veltra/app-shared/flags/featureSelectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { Badge } from '@veltra/design/badge'
import { Card } from '@veltra/design/card'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Bank } from '@veltra/design/icons/Bank'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { buildConfig } from '@veltra/framework/buildConfig'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { generatedDepositMethodsForAssetSelector } from '@veltra/funding/deposits/selectors'
import { getFeeText, getFundingDisplayNames, getMinimumAmountText } from '@veltra/funding/methodTexts'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'

interface NetworkCardProps {
  assetId: string
  method: DepositMethod
  onPress: () => void
}

const NetworkCard = ({ assetId, method, onPress }: NetworkCardProps) => {
  const { t } = useTranslation()
  const displayMapper = useSelector(fundingMethodDisplayMapperSelector)
  const formatter = useParameterizedSelector(AssetFormatter, { assetId })
  const { name, transferMethod } = getFundingDisplayNames(method, assetId, displayMapper ?? {})
  const assetName = getCommonAssetName(assetId)
  const title = transferMethod ? `${name} (${transferMethod})` : name
  return (
    <Card accessible={!buildConfig.E2E_MODE} accessibilityLabel={title} onPress={onPress}>
      <Layout gap={4}>
        <Layout horizontal align="center" gap={4}>
          <CircleIcon icon={Bank} />
          <Layout shrink>
            <Text>{title}</Text>
          </Layout>
        </Layout>
        <Layout horizontal wrap gap={3}>
          {[getFeeText, getMinimumAmountText].map(write => {
            const text = write(method, formatter, assetName, t)
            return <Badge key={text} tone="neutral" size="md" emphasis="low" text={text} />
          })}
        </Layout>
      </Layout>
    </Card>
  )
}

/** The ways in which a currency can be paid in, for the bank details to follow. */
export const SelectPaymentNetwork = () => {
  const { t } = useTranslation()
  const { assetId, onSelect } = useParams<Routes.SelectPaymentNetwork>()
  const sheet = useBottomSheetRef()
  const methods = useParameterizedSelector(generatedDepositMethodsForAssetSelector, { assetName: assetId })
  useEffectOnce(() => trackEvent('Payment network sheet opened'))

  return (
    <BottomSheet ref={sheet} scrollable title={t('Funding.bankDetails.selectGatewayTitle')}>
      <Layout gap={3}>
        {methods.map(method => (
          <NetworkCard
            key={method.name}
            assetId={assetId}
            method={method}
            onPress={() => {
              onSelect(method.name)
              void sheet.current?.dismiss()
            }}
          />
        ))}
      </Layout>
    </BottomSheet>
  )
}
