import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { Illustration } from '@veltra/common-components/illustration'
import { LoadNotice } from '@veltra/common-components/list-state/LoadNotice'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { getDescriptionKeyForAssetId } from './getDescriptionKeyForAssetId'

export interface FundingWarningViewProps {
  /** The exchange code. */
  assetId: string
  type: FundingMode
  /** Nothing lies below the screen, which is closed then. */
  onClose?: () => void
  onUnderstandPress: () => void
  onLoadWithdrawalMethods: () => void
  isFiat?: boolean
  /** Over which a coin is to come. */
  network?: string
  withdrawalMethodsLoading?: boolean
  noWithdrawalMethods?: boolean
  disableCta?: boolean
  shouldDisplayReferenceWarning: boolean
  /** Given when nobody knows whether the asset can come or go. */
  onLoadAssets?: () => void
}

const Bullet = ({ children }: { children: ReactNode }) => (
  <Layout horizontal gap={3}>
    <Text tone="neutral">{'•'}</Text>
    <Layout flex>{children}</Layout>
  </Layout>
)

const NoMethods = ({ withdrawalMethodsLoading, onLoadWithdrawalMethods }: FundingWarningViewProps) => {
  const { t } = useTranslation()
  return (
    <Layout role="alert" gap={4}>
      <Text tone="neutral" textAlign="center">
        {t('Funding.fetchingWithdrawalMethodsError')}
      </Text>
      <Button
        emphasis="none"
        text={t('Login.retry')}
        loading={withdrawalMethodsLoading}
        onPress={onLoadWithdrawalMethods}
      />
    </Layout>
  )
}

const BankWarnings = ({ shouldDisplayReferenceWarning }: FundingWarningViewProps) => {
  const { t } = useTranslation()
  return ['name', shouldDisplayReferenceWarning && 'reference', 'time'].map(
    warning =>
      warning && (
        <Bullet key={warning}>
          <Text tone="neutral">{t(`Funding.depositWarningsFiat.${warning}`)}</Text>
        </Bullet>
      ),
  )
}

const CoinWarnings = ({ assetId, type, network }: FundingWarningViewProps) => {
  const { t } = useTranslation()
  const asset = getCommonAssetName(assetId)
  const warnings = type === FundingMode.Deposit ? 'depositWarnings' : 'withdrawWarnings'
  const text = t(`Funding.${warnings}.${getDescriptionKeyForAssetId(asset, type)}`, { asset })
  if (type !== FundingMode.Deposit || !network) {
    return (
      <Text tone="neutral" textAlign="center">
        {text}
      </Text>
    )
  }
  return (
    <>
      <Bullet>
        <Text tone="neutral">{text}</Text>
      </Bullet>
      <Bullet>
        <Text type="body2" tone="neutral">
          <Text type="heading5" accessibilityRole="text" aria-level={undefined}>
            {`${t('Funding.depositWarnings.network_first', { asset, network })} `}
          </Text>
          {t('Funding.depositWarnings.network_second', { asset })}
        </Text>
      </Bullet>
    </>
  )
}

const Warnings = (props: FundingWarningViewProps) => {
  if (props.noWithdrawalMethods) return <NoMethods {...props} />
  return props.isFiat ? <BankWarnings {...props} /> : <CoinWarnings {...props} />
}

/** What users have to know before an asset comes or goes. */
export const FundingWarningView = (props: FundingWarningViewProps) => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const { assetId, type, onClose, onLoadAssets } = props
  const isHeld = props.disableCta || props.withdrawalMethodsLoading || props.noWithdrawalMethods
  return (
    <Screen
      scrollable
      header={<Screen.NavBar onClose={onClose} onBack={onClose ? undefined : goBack} />}
      footer={
        <Layout spacingHorizontal={5} gap={4}>
          {onLoadAssets && <LoadNotice texts={[t('Components.listState.failed')]} onRetry={onLoadAssets} />}
          <Button
            text={t('Funding.iUnderstand')}
            disabled={isHeld}
            onPress={props.onUnderstandPress}
            isBinding
          />
        </Layout>
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.content}>
        <Layout align="center" gap={4}>
          <Illustration name="warning" />
          <Text type="heading4" textAlign="center">
            {t(`Funding.${type}AssetTitle`, { asset: getCommonAssetName(assetId) })}
          </Text>
          <AssetIcon asset={assetId} size="lg" />
        </Layout>
        <Warnings {...props} />
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: Foundation.spacing[6], gap: Foundation.spacing[5] },
})
