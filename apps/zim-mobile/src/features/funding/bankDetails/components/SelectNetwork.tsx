import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { DashedText } from '@veltra/common-components/info-rows/DashedText'
import { Badge } from '@veltra/design/badge'
import { IconButton } from '@veltra/design/icon-button'
import { ChevronDown } from '@veltra/design/icons/ChevronDown'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { getFeeText, getMinimumAmountText } from '@veltra/funding/methodTexts'
import type { FundingSDKMethod } from '@veltra/funding/methods/types'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { NetworkExplanation } from './NetworkExplanation'

interface SelectNetworkProps {
  assetId: string
  depositMethod?: FundingSDKMethod
  /** Gets the name of a method. */
  setSelectedMethod: (name: string) => void
}

/** The way by which the money travels, which the user can change. */
export const SelectNetwork = ({ assetId, depositMethod, setSelectedMethod }: SelectNetworkProps) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const formatter = useParameterizedSelector(AssetFormatter, { assetId })
  if (!depositMethod) return null

  const title = t('Funding.bankDetails.gatewayTitle')
  const explanation = t('Funding.bankDetails.paymentNetworkExplanation')
  const asset = getCommonAssetName(assetId)
  const { method } = depositMethod.models
  const facts = [getFeeText, getMinimumAmountText].map(write => write(method, formatter, asset, t))
  return (
    <Layout gap={4}>
      <Layout horizontal align="center" gap={4}>
        <Layout flex gap={1}>
          <DashedText onPress={() => navigate(Routes.ExplanationPanel, { title, explanation })}>
            {title}
          </DashedText>
          <Text type="body2" tone="neutral">
            {depositMethod.texts.displayName || depositMethod.name}
          </Text>
        </Layout>
        <IconButton
          size="sm"
          emphasis="medium"
          tone="neutral"
          icon={ChevronDown}
          accessibilityLabel={`${t('Shared.change')}: ${title}`}
          testID="select-network"
          onPress={() => navigate(Routes.SelectPaymentNetwork, { assetId, onSelect: setSelectedMethod })}
        />
      </Layout>
      <Layout horizontal wrap gap={3}>
        {facts.map(fact => (
          <Badge key={fact} tone="neutral" emphasis="low" size="md" text={fact} />
        ))}
      </Layout>
      <NetworkExplanation method={depositMethod} assetId={assetId} />
    </Layout>
  )
}
