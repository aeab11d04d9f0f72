import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { translateApiErrorCode } from '@veltra/api/errorCodes'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Card } from '@veltra/design/card'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Wallet } from '@veltra/design/icons/Wallet'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useDepositAddressCreation } from '@veltra/funding/addresses/useDepositAddressCreation'
import { setSelectedCryptoDepositAddress } from '@veltra/funding/deposits/actions'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useFundingSDKAddresses } from '@veltra/funding/sdk/useFundingSDKState'
import { useSDKMethodOfScreen } from '@veltra/funding/sdk/useSDKMethodOfScreen'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'

interface AddressCardProps {
  title: string
  address: string
  onPress: () => void
}

const AddressCard = ({ title, address, onPress }: AddressCardProps) => (
  <Card accessible accessibilityLabel={`${title}, ${address}`} onPress={onPress}>
    <Layout horizontal align="center" gap={5}>
      <CircleIcon icon={Wallet} />
      <Layout flex>
        <Text>{title}</Text>
        <Text type="caption1" tone="neutral" numberOfLines={1} ellipsizeMode="middle">
          {address}
        </Text>
      </Layout>
    </Layout>
  </Card>
)

/** The user's deposit addresses for the chosen method, of which they can take another, or get a new one. */
export const CryptoDepositViewAddressesPanel = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { assetId } = useParams<Routes.CryptoDepositViewAddressesPanel>()
  const method = useSDKMethodOfScreen({ assetId, mode: FundingMode.Deposit })
  const { canGenerateNewAddress, addressesLimit } = method?.flowSpecificInfo?.StandardCryptoDeposit ?? {}
  const addresses = useFundingSDKAddresses()
  const sheet = useBottomSheetRef()

  const pick = (address: string) => {
    if (method) {
      trackEvent('Pending Address Pressed', {})
      dispatch(setSelectedCryptoDepositAddress(method.name, address))
    }
    void sheet.current?.dismiss()
  }

  // The panel stays until the address is there: it has to hear of the second factor, and of a failure.
  const creation = useDepositAddressCreation({
    assetId,
    // Nothing is generated until the user asks for it.
    selectedAddress: addresses?.[0] ?? {},
    selectedMethod: method,
    autoGenerate: false,
  })
  const { createdAddress, depositAddressCreationErrorCode: error } = creation
  useEffect(() => {
    if (createdAddress) void sheet.current?.dismiss()
  }, [createdAddress, sheet])

  return (
    <BottomSheet
      ref={sheet}
      title={t('Funding.depositAddresses')}
      footer={
        canGenerateNewAddress && (
          <Button
            text={t('Funding.generateNewAddress')}
            loading={creation.isGenerating}
            onPress={creation.initiateGenerateDepositAddress}
          />
        )
      }
    >
      <Layout gap={4}>
        {addresses?.map(({ id = '', address = '' }, place) => (
          <AddressCard
            key={`${id}${place}`}
            title={t('Funding.depositAddressTitle', { addressNumber: place + 1 })}
            address={address}
            onPress={() => pick(address)}
          />
        ))}
        {addressesLimit !== undefined && (
          <Text type="caption1" tone="dimmed" textAlign="center">
            {t('Funding.depositAddressesLimit', { limit: addressesLimit })}
          </Text>
        )}
        {error && (
          <Text type="body2" tone="negative" textAlign="center" role="alert">
            {translateApiErrorCode(error)}
          </Text>
        )}
      </Layout>
    </BottomSheet>
  )
}
