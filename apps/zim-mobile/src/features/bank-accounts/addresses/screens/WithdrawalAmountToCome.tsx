import { useTranslation } from 'react-i18next'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { toCome } from '@veltra/framework/toCome'
import { usePollWithdrawalAddressesForAsset } from '@veltra/funding/addresses/usePollWithdrawalAddressesForAsset'
import { AddressInfo } from '@veltra/funding/components/AddressInfo'
import { FundingNavBar } from '@veltra/funding/components/FundingNavBar'
import { FundingNavBarVariant } from '@veltra/funding/components/fundingTitles'
import { FundingMode } from '@veltra/funding/fundingMode'
import { withdrawalAddressSelector } from '@veltra/funding/withdrawals/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'

/** Only where the money goes; a new address shows as soon as the exchange lists it. */
export const WithdrawalAmountToCome = toCome('The amount of a withdrawal', () => {
  const { t } = useTranslation()
  const { assetId, addressId } = useParams<Routes.WithdrawalAmount>()
  const { navigate } = useNavigation()
  usePollWithdrawalAddressesForAsset(assetId, true)
  const address = useParameterizedSelector(withdrawalAddressSelector, { assetName: assetId, addressId })
  return (
    <Screen
      scrollable
      header={
        <FundingNavBar
          variant={FundingNavBarVariant.WithdrawalAmount}
          asset={assetId}
          mode={FundingMode.Withdraw}
        />
      }
    >
      <Screen.ScrollView>
        <Layout grow justify="between" gap={5} spacingHorizontal={5} spacingVertical={5}>
          <Text tone="neutral">{t('Shared.notHereYet')}</Text>
          <AddressInfo
            isAddressSelector
            assetId={assetId}
            address={address}
            loading={!!addressId && !address}
            onPress={() => navigate(Routes.WithdrawalAddressPanel, { assetId, fromAddressId: addressId })}
          />
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
})
