import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { AssetClass } from '@veltra/api/operations/marketRecords'
import { fundingMethodNameMapperSelector } from '@veltra/app-shared/flags/featureSelectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { LoadNotice } from '@veltra/common-components/list-state/LoadNotice'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import {
  readPaymentLink,
  readSharedAddress,
  type ScannedAddress,
} from '@veltra/funding/addresses/readScannedAddress'
import { isAddressLengthValid, isAddressValid } from '@veltra/funding/addressRules'
import { useWithdrawalAddressValidation } from '@veltra/funding/withdrawals/useWithdrawalAddressValidation'
import { isAddressDuplicate, renameFundingMethod } from '@veltra/funding/details/displayNames'
import { BITCOIN_LIGHTNING_NETWORK } from '@veltra/funding/methodNames'
import { useBitcoinMethod } from '@veltra/funding/sdk/useBitcoinMethod'
import {
  clearNewWithdrawalAddressInfo,
  clearWithdrawalAddress,
  setNewWithdrawalAddressInfo,
} from '@veltra/funding/withdrawals/actions'
import {
  allAddressesForAssetSelector,
  withdrawalMethodsSelector,
} from '@veltra/funding/withdrawals/selectors'
import { assetSelector } from '@veltra/market-data/assets/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { AddressInfoInputView } from './AddressInfoInputView'
import { useCheckedText } from './useCheckedText'

const ERRORS = 'Funding.newAddressError'

/** Gives what finds the fault in an address: here as far as possible, and then by the exchange. */
const useAddressCheck = (assetId: string, method: WithdrawalMethod | undefined, isEditing: boolean) => {
  const { t } = useTranslation()
  const ofAsset = { assetName: assetId }
  const saved = useParameterizedSelector(allAddressesForAssetSelector, ofAsset)
  const methods = useParameterizedSelector(withdrawalMethodsSelector, ofAsset)
  const asset = useParameterizedSelector(assetSelector, ofAsset)?.name ?? getCommonAssetName(assetId)
  const nameMapper = useSelector(fundingMethodNameMapperSelector)
  const { mutateAsync: askExchange } = useWithdrawalAddressValidation()

  const check = async (address: string) => {
    if (!method) return undefined
    // With another tag it is somebody else's, which the next step asks for.
    const isWhole = !method.validate?.tag && !method.validate?.memo
    if (isWhole && !isEditing && isAddressDuplicate(saved, method, address)) return t(`${ERRORS}.repeated`)
    const rule = method.validate?.address
    if (!isAddressLengthValid(address, rule) || !isAddressValid(address, rule)) {
      const hasSeveral = methods.filter(({ name }) => name !== BITCOIN_LIGHTNING_NETWORK).length > 1
      const name = renameFundingMethod(
        method.name,
        assetId,
        method.withdrawal_network_info?.network,
        method.name_display ?? '',
        nameMapper ?? {},
      )
      return t(`${ERRORS}.${hasSeveral ? 'invalidAddressChain' : 'invalidAddress'}`, { asset, method: name })
    }
    const fault = await askExchange({
      asset: assetId,
      asset_class: AssetClass.Currency,
      method: method.name,
      info: { address },
    })
    return fault ? t(`${ERRORS}.invalidAddress`, { asset }) : undefined
  }
  return { saved, check }
}

/** The first step to a new address of a coin: the address itself. */
export const AddressInfoInput = () => {
  const params = useParams<Routes.AddressInfoInput>()
  const { assetId, address, addressText, tagOrMemo } = params
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  // The scanner, which opens this screen again, knows nothing of it.
  const [chosen, setMethod] = useState(params.method)
  const ofBitcoin = useBitcoinMethod({ enabled: !chosen && assetId === 'XBT' })
  const method = chosen ?? ofBitcoin.method
  const [linked, setLinked] = useState<Partial<ScannedAddress>>({})
  const { saved, check } = useAddressCheck(assetId, method, address !== undefined)
  const hasTag = !!(method?.validate?.tag ?? method?.validate?.memo)

  const entry = useCheckedText({
    initialText: addressText ?? String(address?.info.address ?? ''),
    check,
    onValid: text => {
      // Nothing of what was typed for another address may go along.
      dispatch(clearNewWithdrawalAddressInfo())
      dispatch(setNewWithdrawalAddressInfo({ address: text }))
      if (hasTag) {
        // A scanned tag belongs to the address beside it in the code, and to no other.
        const ownTag = [linked, { address: addressText, tagOrMemo }].find(({ address: it }) => it === text)
        navigate(Routes.AddressMemoTagInput, {
          assetId,
          address,
          method,
          addressText: text,
          tagOrMemo: ownTag?.tagOrMemo,
        })
      } else navigate(Routes.AddressDescriptionInput, { assetId, address, addressText: text, method })
    },
  })

  // The scanner hands its text over by opening this screen again, perhaps the same one after a change of the field. Without
  // a text, another address begins.
  const [taken, setTaken] = useState(params)
  if (params !== taken) {
    setTaken(params)
    if (params.method) setMethod(params.method)
    entry.change(addressText ?? '')
  }

  useEffectOnce(() => () => void dispatch(clearWithdrawalAddress()))

  return (
    <AddressInfoInputView
      assetName={getCommonAssetName(assetId)}
      addressText={entry.text}
      setAddressText={text => {
        const link = readPaymentLink(text, assetId) ?? (hasTag ? readSharedAddress(text) : undefined)
        if (link) setLinked(link)
        // Apps show addresses in groups of four, and people read and type them so.
        entry.change(link?.address ?? text.replace(/\s/g, ''))
      }}
      errorText={entry.errorText}
      isEditing={address !== undefined}
      isSubmitting={entry.isChecking}
      nextButtonDisabled={entry.text.trim() === '' || !method?.validate || entry.isWrong}
      footer={
        ofBitcoin.isError && (
          <LoadNotice texts={[t('Components.listState.failed')]} onRetry={ofBitcoin.refetch} />
        )
      }
      onNextPress={entry.submit}
      onSubmitPress={() => entry.change(entry.text.trim())}
      onCameraPress={() => {
        trackEvent('New Address QR Pressed', { assetId, addresses: saved.length })
        navigate(Routes.AddressScanner, { assetId, method: method?.name ?? '' })
      }}
    />
  )
}
