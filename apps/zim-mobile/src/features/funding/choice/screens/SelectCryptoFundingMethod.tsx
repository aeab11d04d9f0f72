import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Foundation } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { FundingNavBar } from '@veltra/funding/components/FundingNavBar'
import { FundingNavBarVariant } from '@veltra/funding/components/fundingTitles'
import { MethodsLoad } from '@veltra/funding/components/MethodsLoad'
import { FundingSDKListItemGroupingMode } from '@veltra/funding/methods/kinds'
import { useFundingSDKGroupedListItems } from '@veltra/funding/sdk/useFundingSDKState'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { CryptoMethodsList } from '../components/CryptoMethodsList'
import { useMethodChoice } from '../hooks/useMethodChoice'

/** Asks by which of its methods a coin travels over the chosen network. */
export const SelectCryptoFundingMethod = () => {
  const { t } = useTranslation()
  const { assetId, type, choose } = useMethodChoice()
  const groups = useFundingSDKGroupedListItems(FundingSDKListItemGroupingMode.MethodsOfNetwork)
  return (
    <Screen
      scrollable
      header={
        <FundingNavBar
          variant={FundingNavBarVariant.SelectCryptoFundingMethod}
          asset={assetId}
          mode={type}
          onClose={useNavigation().closeFlow}
        />
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.content}>
        <Layout align="center" gap={4} spacingTop={7} spacingBottom={5}>
          <AssetIcon asset={assetId} size="xl" />
          <Text type="heading4" textAlign="center">
            {t('Funding.selectCryptoFundingMethod.title')}
          </Text>
          <Text type="body2" textAlign="center">
            {t('Funding.selectCryptoFundingMethod.subtitle')}
          </Text>
        </Layout>
        {groups ? (
          groups.map(({ groupTitle, items }) => (
            <CryptoMethodsList key={groupTitle} methods={items} onPress={choose} />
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
