import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { recordError } from '@veltra/app-shared/recordError'
import { useCallbackOnAddressVerified } from '@veltra/funding/addresses/useCallbackOnAddressVerified'
import { AddressConfirmationView } from '@veltra/funding/components/AddressConfirmationView'
import { BITCOIN_LIGHTNING_NETWORK } from '@veltra/funding/methodNames'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { showDialog } from '@veltra/platform/dialogs'
import { openMailApp } from '@veltra/platform/mailApp'
import { userEmailSelector } from '@veltra/user-account/identity'

const OF_LIGHTNING = { assetId: 'XBT', method: BITCOIN_LIGHTNING_NETWORK }

/** Waits until the user has answered the mail about an invoice, and then goes on to its review. */
export const WithdrawalBitcoinLightningVerify = () => {
  const { t } = useTranslation()
  const { addressId, address, amount } = useParams<Routes.BitcoinLightningVerifyAddress>()
  const { replace, closeFlow: leave } = useNavigation()
  const whenInFront = useWhenInFront()
  const { assetId } = OF_LIGHTNING
  useCallbackOnAddressVerified(
    async verified => {
      if (await whenInFront()) replace(Routes.WithdrawalConfirmation, { address: verified, assetId, amount })
    },
    { assetId, address, addressId },
  )

  const askToCancel = () =>
    void showDialog({
      title: t('Funding.cancelWithdrawalDialog.body'),
      buttons: [
        { text: t('Funding.cancelWithdrawalDialog.no'), style: 'cancel' },
        {
          text: t('Funding.cancelWithdrawalDialog.yes'),
          style: 'destructive',
          onPress: () => {
            trackEvent('Withdrawal Canceled', OF_LIGHTNING)
            leave()
          },
        },
      ],
    })
  useAndroidBackButton(() => {
    askToCancel()
    return true
  })
  const openMail =
    openMailApp &&
    (() => {
      trackEvent('Open Email', OF_LIGHTNING)
      void openMailApp?.(t('Shared.cancel')).catch(recordError)
    })

  return (
    <AddressConfirmationView
      emailAddress={useSelector(userEmailSelector)}
      title={t('Funding.bitcoinLightning.verifyWithdrawalRequest')}
      sentence={t('Funding.bitcoinLightning.pleaseVerifyWithdrawalRequestBody')}
      buttonText={t(openMail ? 'Funding.bitcoinLightning.openEmail' : 'Funding.cancelWithdrawalDialog.yes')}
      onButtonPress={openMail ?? askToCancel}
    />
  )
}
