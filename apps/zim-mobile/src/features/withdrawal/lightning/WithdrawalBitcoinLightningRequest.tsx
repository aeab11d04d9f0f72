import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { LoadNotice } from '@veltra/common-components/list-state/LoadNotice'
import { Bolt } from '@veltra/design/icons/Bolt'
import { AddressInfoInputView } from '../newAddress/AddressInfoInputView'
import { RequestedAmount } from './RequestedAmount'
import { useLightningRequest } from './useLightningRequest'

const KEY = 'Funding.bitcoinLightning'

/** Takes the invoice that is to be paid over Lightning. */
export const WithdrawalBitcoinLightningRequest = () => {
  const { t } = useTranslation()
  const request = useLightningRequest()
  const { amount, expiry, loadAgain } = request
  const drawFooter = () => {
    if (loadAgain) return <LoadNotice texts={[t('Components.listState.failed')]} onRetry={loadAgain} />
    return amount !== undefined && Number(amount) > 0 && <RequestedAmount amount={amount} expiry={expiry} />
  }
  return (
    <AddressInfoInputView
      assetName={getCommonAssetName('XBT')}
      inputIcon={Bolt}
      customLabel={t(`${KEY}.withdrawRequestLabel`)}
      customHint={t(`${KEY}.withdrawRequestHint`)}
      pasteLabel={t(`${KEY}.pasteRequestFromClipboard`)}
      addressText={request.text}
      setAddressText={request.change}
      errorText={request.errorText}
      submissionError={request.submissionError}
      nextButtonDisabled={request.isNextDisabled}
      isSubmitting={request.isBusy}
      onNextPress={request.next}
      onSubmitPress={() => request.change(request.text)}
      onCameraPress={request.openCamera}
      footer={drawFooter()}
    />
  )
}
