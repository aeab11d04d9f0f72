import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useCallbackOnAddressVerified } from '@veltra/funding/addresses/useCallbackOnAddressVerified'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { userEmailSelector } from '@veltra/user-account/identity'
import { AddressConfirmationView } from '@veltra/funding/components/AddressConfirmationView'
import { useWithdrawTo } from '../hooks/useWithdrawTo'

/** Where a withdrawal of a coin begins. */
const STARTS: readonly string[] = [
  Routes.CurrencySearch,
  Routes.WithdrawalAddressSelect,
  Routes.SelectWithdrawalBitcoinProtocol,
]

/** Waits until the user has answered the mail about an address, and then goes on with the withdrawal. */
export const AddressConfirmation = () => {
  const { t } = useTranslation()
  const params = useParams<Routes.AddressConfirmation>()
  const { assetId, addressId, isEditing = false, destinationId } = params
  const { navigate, replace, getState, setRoutes, goBack: back } = useNavigation()
  const whenInFront = useWhenInFront()
  const { chooseMethodOf } = useWithdrawTo(assetId)
  const isFiat = useParameterizedSelector(isFiatAssetSelector, { assetName: assetId })

  const goOn = (address?: WithdrawalAddress) => {
    if (isEditing) trackEvent('Edit confirmed', { assetId })
    // Until it has been loaded anew, a renamed address is known by its old name.
    const known = address?.id === addressId ? address : undefined
    const isDestination = !isEditing || destinationId === addressId
    if (known && isDestination) chooseMethodOf(known)
    // The withdrawal that the new address was made for may wait below.
    const isBegun = getState().routes.some(({ name }) => name === Routes.WithdrawalAmount)
    const open = isBegun ? navigate : replace
    const destination = isDestination ? { addressId, address: known } : { addressId: destinationId }
    open(Routes.WithdrawalAmount, { assetId, ...destination })
  }
  const followed = useCallbackOnAddressVerified(async address => {
    if (await whenInFront()) goOn(address)
  }, params)

  const leave = () => {
    if (isFiat) return goOn(followed)
    const isStart = ({ name }: { name: string }) => STARTS.includes(name)
    if (!getState().routes.some(isStart)) return back()
    setRoutes(routes => routes.filter(isStart))
  }

  const texts = isFiat ? 'Funding.newFiatAddress.verifyEmail' : 'Funding.newCryptoAddress.success'
  return (
    <AddressConfirmationView
      emailAddress={useSelector(userEmailSelector)}
      title={t(`${texts}.title`, { assetName: getCommonAssetName(assetId) })}
      sentence={t(`${texts}.body`)}
      buttonText={t('Shared.done')}
      onButtonPress={leave}
    />
  )
}
