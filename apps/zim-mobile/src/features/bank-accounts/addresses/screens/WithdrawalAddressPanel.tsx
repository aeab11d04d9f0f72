import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { EmptyState } from '@veltra/common-components/empty-states/EmptyState'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { LoadNotice } from '@veltra/common-components/list-state'
import { Button } from '@veltra/design/button'
import { Bank } from '@veltra/design/icons/Bank'
import { Wallet } from '@veltra/design/icons/Wallet'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { AddressInfo } from '@veltra/funding/components/AddressInfo'
import { AddressInfoLoader } from '@veltra/funding/components/AddressInfoLoader'
import { FidorBanner } from '@veltra/funding/components/FidorBanner'
import { isFidor } from '@veltra/funding/methodTexts'
import { useAddNewWalletAddress } from '@veltra/funding/sdk/useAddNewWalletAddress'
import { loadWithdrawalAddresses, loadWithdrawalMethods } from '@veltra/funding/withdrawals/actions'
import { isFidorBannerVisibleSelector } from '@veltra/market-data/pairs/pairFacts'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { hasSettingsLockSelector } from '@veltra/user-account/selectors'
import { useRowsOfAsset } from '../../loads/useRowsOfAsset'
import { useWithdrawalPlaces } from '../hooks/useWithdrawalPlaces'
import { useWithdrawTo } from '../hooks/useWithdrawTo'

/** Where the withdrawal can go. Leads on to change what is saved. */
export const WithdrawalAddressPanel = () => {
  const { t } = useTranslation()
  const { assetId, fromAddressId } = useParams<Routes.WithdrawalAddressPanel>()
  const { navigate, replace, leadOn } = useNavigation()
  const dispatch = useDispatch()
  const { isFiat, available } = useWithdrawalPlaces(assetId)
  const list = useRowsOfAsset(available, loadWithdrawalAddresses(assetId, true))
  const { chooseMethodOf, withdrawTo } = useWithdrawTo(assetId)
  const startNewAddress = useAddNewWalletAddress({ assetId })
  const isLocked = useSelector(hasSettingsLockSelector)
  const isFidorUser = useSelector(isFidorBannerVisibleSelector)
  useEffectOnce(() => void dispatch(loadWithdrawalMethods(assetId)))

  const choose = (address?: WithdrawalAddress) => {
    if (!address?.needs_verification) return withdrawTo(address)
    chooseMethodOf(address)
    trackEvent('Pending Address Pressed', { assetId, addresses: available.length })
    leadOn(() => replace(Routes.AddressConfirmation, { assetId, address, addressId: address.id }))
  }

  const manage = () => {
    if (isLocked) {
      trackEvent('Manage Addresses Pressed And Blocked By GLS')
      return navigate(Routes.GlsBlockInfoPanel)
    }
    trackEvent(isFiat ? 'Manage Accounts' : 'Manage Addresses', { assetId })
    leadOn(() => navigate(Routes.ManageAddresses, { assetId, fromAddressId }))
  }
  const add = () => {
    if (isLocked) {
      trackEvent('Add New Address Pressed And Blocked By GLS')
      return navigate(Routes.GlsBlockInfoPanel)
    }
    trackEvent('Add New Address Pressed', { assetId })
    leadOn(() => (isFiat ? navigate(Routes.FiatAddressChooseMethod, { assetId }) : startNewAddress()))
  }

  return (
    <BottomSheet
      title={t('Funding.withdrawTo')}
      footer={
        <Button
          // Who has saved nothing yet is led to add it.
          emphasis={list.data?.length === 0 ? 'medium' : 'high'}
          text={t(`Funding.manageAddresses.${isFiat ? 'manageAccounts' : 'manageAddresses'}`)}
          onPress={manage}
        />
      }
    >
      {!isFiat && (
        <Text type="body2" tone="neutral" textAlign="center">
          {t('Funding.withdrawWarnings.addressPanel', { asset: getCommonAssetName(assetId) })}
        </Text>
      )}
      {list.isError && (
        <LoadNotice
          spacingTop={5}
          texts={list.data ? undefined : [t('Components.listState.failed')]}
          onRetry={list.refetch}
        />
      )}
      {!list.data && !list.isError && <AddressInfoLoader spacingTop={5} />}
      {list.data?.length === 0 && (
        <Layout gap={5} spacingTop={5}>
          <EmptyState
            icon={isFiat ? Bank : Wallet}
            copy={t(isFiat ? 'Funding.noBankAccounts' : 'Funding.noWalletAddresses', {
              asset: getCommonAssetName(assetId),
            })}
          />
          <Button
            text={t(isFiat ? 'Funding.manageAddresses.addNewAccount' : 'Funding.newAddress.newAddressButton')}
            onPress={add}
          />
        </Layout>
      )}
      {available.length > 0 && (
        <Layout gap={3} spacingTop={5}>
          {available.map((address, place) => (
            <AddressInfo key={address.id || place} assetId={assetId} address={address} onPress={choose} />
          ))}
          {isFidorUser && available.some(({ method }) => isFidor(method)) && <FidorBanner />}
        </Layout>
      )}
    </BottomSheet>
  )
}
