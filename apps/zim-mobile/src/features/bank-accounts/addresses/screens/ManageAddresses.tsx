import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { ListState } from '@veltra/common-components/list-state'
import { Button } from '@veltra/design/button'
import { Bank } from '@veltra/design/icons/Bank'
import { Wallet } from '@veltra/design/icons/Wallet'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { AddressInfo } from '@veltra/funding/components/AddressInfo'
import { AddressInfoLoader } from '@veltra/funding/components/AddressInfoLoader'
import { FundingNavBar } from '@veltra/funding/components/FundingNavBar'
import { FundingNavBarVariant } from '@veltra/funding/components/fundingTitles'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useManageAddresses } from '../hooks/useManageAddresses'

/** The bank accounts or the addresses that the user has saved for an asset. */
export const ManageAddresses = () => {
  const { t } = useTranslation()
  const { assetId, isFiat, list, goBack, add, edit, remove } = useManageAddresses()
  return (
    <Screen
      scrollable
      header={
        <FundingNavBar
          variant={FundingNavBarVariant.ManageAddresses}
          isFiat={isFiat}
          mode={FundingMode.Withdraw}
          asset={assetId}
          onBack={goBack}
        />
      }
      footer={
        <Layout spacingHorizontal={5}>
          <Button
            text={t(isFiat ? 'Funding.manageAddresses.addNewAccount' : 'Funding.newAddress.newAddressButton')}
            onPress={add}
          />
        </Layout>
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.fill}>
        <Layout grow gap={3} spacingHorizontal={5} spacingVertical={5}>
          <ListState
            of={list}
            empty={t(isFiat ? 'Funding.noBankAccounts' : 'Funding.noWalletAddresses', {
              asset: getCommonAssetName(assetId),
            })}
            emptyIcon={isFiat ? Bank : Wallet}
            skeleton={<AddressInfoLoader spacingBottom={3} />}
          >
            {saved =>
              saved.map(address => (
                <AddressInfo
                  key={address.id}
                  assetId={assetId}
                  address={address}
                  onEdit={edit}
                  onDelete={remove}
                />
              ))
            }
          </ListState>
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({ fill: { flexGrow: 1 } })
