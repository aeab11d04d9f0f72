import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useConstCallback } from '@veltra/design/hooks'
import { useScanCryptoAddress } from '@veltra/funding/addresses/useScanCryptoAddress'
import { BITCOIN_LIGHTNING_METHOD } from '@veltra/funding/methodNames'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useTransitionEnd } from '@veltra/platform/screenTransition'
import { QrCodeScanner } from './QrCodeScanner'

/** Reads an address or an invoice from a code, for the screen below. */
export const AddressScanner = () => {
  const { t } = useTranslation()
  const { assetId, method } = useParams<Routes.AddressScanner>()
  const { navigate, goBack: back } = useNavigation()
  const isLightning = method === BITCOIN_LIGHTNING_METHOD
  const [showCamera, setShowCamera] = useState(false)
  useTransitionEnd(isClosing => {
    if (!isClosing) setShowCamera(true)
  })

  const scan = useScanCryptoAddress({
    assetId,
    method,
    onSuccess: (addressText, tagOrMemo) => {
      trackEvent('QR Code Capture', { assetId, method })
      if (isLightning) navigate(Routes.NewBitcoinLightningRequest, { addressText })
      else navigate(Routes.AddressInfoInput, { addressText, assetId, tagOrMemo })
    },
  })
  const close = () => {
    trackEvent('Close QR Code Reader', { assetId, method })
    back()
  }
  return (
    <QrCodeScanner
      title={t('COMMON.TITLES.WITHDRAW_ASSET', { asset: getCommonAssetName(assetId) })}
      subtitle={t(isLightning ? 'Funding.bitcoinLightning.addLightningRequest' : 'QrScanner.scanQrCode')}
      showCamera={showCamera}
      onScan={useConstCallback(scan)}
      onClose={useConstCallback(close)}
    />
  )
}
