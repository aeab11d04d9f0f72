import { isEqual } from 'es-toolkit/predicate'
import { useEffect, useRef, useState } from 'react'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { getTag } from '../details/displayNames'
import { withdrawalAddressSelector } from '../withdrawals/selectors'
import { usePollWithdrawalAddressesForAsset } from './usePollWithdrawalAddressesForAsset'

export interface AwaitedAddress {
  assetId: string
  addressId: string
  /** As it is known so far. */
  address?: WithdrawalAddress
  /** What an edited address is to become. */
  addressText?: string
  tagOrMemo?: string
  isEditing?: boolean
}

type Wanted = Pick<AwaitedAddress, 'addressText' | 'tagOrMemo'>

/** Until the exchange has taken a change, it lists the address as it was, which has been verified long ago. */
const hasChanged = (address: WithdrawalAddress, { addressText, tagOrMemo = '' }: Wanted) =>
  addressText === undefined ||
  (String(address.info.address ?? '').toLowerCase() === addressText.toLowerCase() &&
    getTag(address) === tagOrMemo)

/** Follows an address until the user has confirmed it, and then calls once with it. Gives the address as it stands. */
export const useCallbackOnAddressVerified = (
  onVerified: (address: WithdrawalAddress) => void,
  { assetId, addressId, address, addressText, tagOrMemo, isEditing = false }: AwaitedAddress,
) => {
  const [followed, setFollowed] = useState(address)
  const listed = useParameterizedSelector(withdrawalAddressSelector, { assetName: assetId, addressId })
  // Lists that come late show an edited address as it was before.
  const [outdated, setOutdated] = useState(isEditing ? [address, listed] : [])
  // One that a load has just failed to bring stays as it was.
  if (listed && listed !== followed) setFollowed(listed)
  if (followed?.needs_verification && outdated.length > 0) setOutdated([])

  const isOutdated = outdated.some(before => isEqual(before, followed))
  const isVerified = followed !== undefined && !followed.needs_verification && !isOutdated
  const isDone = isVerified && (!isEditing || hasChanged(followed, { addressText, tagOrMemo }))
  usePollWithdrawalAddressesForAsset(assetId, !isDone, 'all')

  const toldOf = useRef<string>(undefined)
  const tell = useEffectEvent(() => {
    if (!followed || toldOf.current === addressId) return
    toldOf.current = addressId
    onVerified(followed)
  })
  useEffect(() => {
    if (isDone) tell()
  }, [isDone, addressId])
  return followed
}
