import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { QRCode } from '@veltra/common-components/qr-code/QRCode'
import { Foundation } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { MethodsLoad } from '@veltra/funding/components/MethodsLoad'
import { DepositInfoView } from '@veltra/funding/components/DepositInfoView'
import { createCryptoAddressQRContent } from '@veltra/funding/details/displayNames'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useFundingSDKMethodConfig } from '@veltra/funding/sdk/flags'
import { CopyButtons } from './CopyButtons'
import type { CryptoAddressViewProps } from './CryptoAddressView'
import { MethodDropdown, NetworkDropdown } from './Dropdowns'

const BITCOIN = 'BTC'
/** What there is to scan while no address is known: no wallet takes it for one. */
const PLACEHOLDER = 'Placeholder address QR code'
const SHARE_OF_SCREEN = 22 / 39
/** In a browser the code doesn't grow with the window. */
const WIDEST_PHONE = 480
/** Of a phone held sideways, on which the whole code has to be in sight. */
const SHARE_OF_HEIGHT = 1 / 2

type AddressBodyProps = CryptoAddressViewProps & { isLightning: boolean; networkStatus: ReactNode }

export const AddressBody = ({
  assetId,
  selectedAddress,
  selectedMethod,
  networkStatus,
  ...props
}: AddressBodyProps) => {
  const { t } = useTranslation()
  const { width, height } = useWindowDimensions()
  const side = Math.min(Math.min(width, WIDEST_PHONE) * SHARE_OF_SCREEN, height * SHARE_OF_HEIGHT)
  const { address, tag, memo } = selectedAddress ?? {}
  const tagOrMemo = tag || memo
  const choice = { mode: FundingMode.Deposit, asset: assetId, method: selectedMethod?.name ?? '' }
  const extra = useFundingSDKMethodConfig(choice).addressHasTag ? 'Tag' : 'Memo'
  const hasChoice = selectedMethod !== undefined && selectedMethod.asset !== BITCOIN
  return (
    <>
      {networkStatus}
      <View style={[styles.code, !selectedAddress && styles.placeholder]}>
        <QRCode
          value={address === undefined ? PLACEHOLDER : createCryptoAddressQRContent(address, tagOrMemo)}
          size={side - 2 * Foundation.spacing[5]}
        />
      </View>
      {!selectedMethod && <MethodsLoad />}
      {selectedMethod && !!address && (
        <Layout gap={2}>
          {props.AddressBlockContent}
          {!!tagOrMemo && (
            <Text tone="neutral" textAlign="center">
              {t(`DEPOSITS.ACTIONS.${extra.toUpperCase()}`)}: {tagOrMemo}
            </Text>
          )}
        </Layout>
      )}
      {selectedMethod && (
        <CopyButtons address={address} tagOrMemo={tagOrMemo} extra={extra} isLightning={props.isLightning}>
          {props.DropdownButton}
        </CopyButtons>
      )}
      {hasChoice && props.hasMultipleNetworks && (
        <NetworkDropdown
          label={t('Funding.network')}
          network={selectedMethod.crypto?.networkName}
          onPress={props.onDepositNetworkPress}
        />
      )}
      {hasChoice && props.hasMultipleMethods && (
        <MethodDropdown
          label={t('Funding.depositMethod')}
          method={selectedMethod.texts.displayName}
          onPress={props.onDepositMethodPress}
        />
      )}
      <DepositInfoView asset={assetId} />
    </>
  )
}

const styles = StyleSheet.create({
  code: {
    alignSelf: 'center',
    padding: Foundation.spacing[5],
    borderRadius: Foundation.borderRadius[5],
    backgroundColor: Foundation.color.white.pure,
  },
  placeholder: { opacity: 0.1 },
})
