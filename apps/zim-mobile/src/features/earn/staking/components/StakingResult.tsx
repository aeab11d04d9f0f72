import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { getCommonAssetName, getInverseCommonAssetName } from '@veltra/api/assetNames'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useNavigation } from '@veltra/navigation/useNavigation'

interface StakingResultProps {
  /** By either of its names; absent when the exchange no longer offers the strategy. */
  assetId?: string
  /** Formatted, without its unit. */
  amount?: string
  title: string
  description?: string
}

/** The end of the flow, from which there is no way back into it. */
export const StakingResult = ({ assetId, amount, title, description }: StakingResultProps) => {
  const { t } = useTranslation()
  return (
    <Screen
      scrollable
      hasSafeArea
      footer={<Button spacingHorizontal={5} text={t('Shared.done')} onPress={useNavigation().closeFlow} />}
    >
      <Screen.ScrollView contentContainerStyle={styles.fill}>
        <Layout flex justify="center" spacingHorizontal={6} gap={4}>
          {!!assetId && (
            <Layout align="center" spacingBottom={3}>
              <AssetIcon asset={getInverseCommonAssetName(assetId)} size="xl" />
            </Layout>
          )}
          <Text type="heading5" tone="neutral" textAlign="center">
            {title}
          </Text>
          {!!amount && (
            <ZimTextDuo
              type="heading2"
              textAlign="center"
              primaryText={amount}
              secondaryText={getCommonAssetName(assetId ?? '')}
            />
          )}
          <Text type="body1" tone="neutral" textAlign="center">
            {description}
          </Text>
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({ fill: { flexGrow: 1 } })
