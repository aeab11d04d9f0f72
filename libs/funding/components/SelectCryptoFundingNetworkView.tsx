import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Foundation } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import type { FundingMode } from '../fundingMode'
import { FundingSDKListItemGroupingMode } from '../methods/kinds'
import type { FundingSDKListItem } from '../methods/types'
import { useFundingSDKGroupedListItems } from '../sdk/useFundingSDKState'
import { FundingNavBar } from './FundingNavBar'
import { FundingNavBarVariant } from './fundingTitles'
import { MethodsLoad } from './MethodsLoad'
import { SelectNetworkList } from './SelectNetworkList'

interface SelectCryptoFundingNetworkViewProps {
  assetId: string
  mode: FundingMode
  onPress: (network: FundingSDKListItem) => void
}

/** Asks over which network a coin is to travel. */
export const SelectCryptoFundingNetworkView = ({
  assetId,
  mode,
  onPress,
}: SelectCryptoFundingNetworkViewProps) => {
  const { t } = useTranslation()
  const groups = useFundingSDKGroupedListItems(FundingSDKListItemGroupingMode.NetworksOfAsset)
  const direction = mode === 'deposit' ? 'deposit' : 'withdrawal'
  return (
    <Screen
      scrollable
      header={<FundingNavBar variant={FundingNavBarVariant.SelectNetwork} mode={mode} asset={assetId} />}
    >
      <Screen.ScrollView contentContainerStyle={styles.content}>
        <Layout align="center" gap={4} spacingTop={7} spacingBottom={5}>
          <AssetIcon asset={assetId} size="xl" />
          <Text type="heading4" textAlign="center">
            {t('Funding.selectCryptoFundingNetwork.title')}
          </Text>
          <Text type="body2" textAlign="center">
            {t(`Funding.selectCryptoFundingNetwork.${direction}.body`, {
              asset: getCommonAssetName(assetId),
            })}
          </Text>
        </Layout>
        {groups ? (
          groups.map(({ groupTitle, items }) => (
            <SelectNetworkList key={groupTitle} networks={items} onSelect={onPress} />
          ))
        ) : (
          <MethodsLoad />
        )}
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: Foundation.spacing[5], paddingBottom: Foundation.spacing[10] },
})
