import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { ListState } from '@veltra/common-components/list-state'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AddressInfoLoader } from '@veltra/funding/components/AddressInfoLoader'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useOfferedMethods } from '../../loads/useOfferedMethods'
import { FiatAddressChooseMethodView } from '../components/FiatAddressChooseMethodView'
import { isOfCustodian, putCustodianLast } from '../groupMethods'

/** The first step to a bank account: how the money gets there, which decides on what is asked next. */
export const FiatAddressChooseMethod = () => {
  const { t } = useTranslation()
  const { assetId } = useParams<Routes.FiatAddressChooseMethod>()
  const { navigate, goBack } = useNavigation()
  const methods = useOfferedMethods(assetId)
  const isFiat = useParameterizedSelector(isFiatAssetSelector, { assetName: assetId })
  const assetFormatter = useParameterizedSelector(AssetFormatter, { assetId })

  const chooseMethod = (method: WithdrawalMethod) => {
    trackEvent('Withdrawal Method Selected', { assetId, method: method.name })
    const next = isOfCustodian(method) ? Routes.NewFiatAddressEtana : Routes.AddressDescriptionInput
    navigate(next, { assetId, method })
  }
  const chooseOrchestration = (method: WithdrawalMethod) => {
    trackEvent('Withdrawal Orchestration Method Selected', { assetId, method: method.name })
    navigate(Routes.WithdrawalFiatWarning, { assetId, method })
  }

  return (
    <Screen
      scrollable
      header={
        <Screen.NavBar
          title={t('Funding.chooseMethod')}
          subtitle={t('Funding.newFiatAddress.addAccount')}
          onBack={goBack}
        />
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.fill}>
        <Layout grow spacingHorizontal={5} spacingVertical={5}>
          <ListState
            of={methods}
            empty={t('Funding.noMethods')}
            skeleton={<AddressInfoLoader spacingBottom={3} />}
          >
            {found => (
              <FiatAddressChooseMethodView
                assetId={assetId}
                isFiat={isFiat}
                methods={putCustodianLast(found)}
                assetFormatter={assetFormatter}
                handleRowPress={chooseMethod}
                handleWORowPress={chooseOrchestration}
              />
            )}
          </ListState>
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({ fill: { flexGrow: 1 } })
