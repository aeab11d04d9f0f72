import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { deleteWithdrawalAddress } from '@veltra/funding/withdrawals/actions'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { showDialog } from '@veltra/platform/dialogs'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { hasRemovalFailedSelector, useRemovalFailure } from './useRemovalFailure'

interface Options {
  assetId: string
  isFiat: boolean
  saved: readonly WithdrawalAddress[]
  /** Where the withdrawal was to go from which the user comes. */
  fromAddressId?: string
}

/** Where the user chooses among addresses, or among assets if there is no address. */
const CHOICES: readonly string[] = [Routes.CurrencySearch, Routes.WithdrawalAddressSelect]

/** Leads back, and past what is no longer possible. */
const useWaysBack = ({ assetId, isFiat, saved, fromAddressId }: Options, removedId?: string) => {
  const hasFailed = useSelector(hasRemovalFailedSelector)
  const { navigate, getState, setRoutes, isInFront, goBack: back } = useNavigation()

  const goBack = () => {
    const isKept = hasFailed && saved.some(({ id }) => id === removedId)
    // The withdrawal that the user comes from has lost where it was to go.
    const isLost = removedId !== undefined && removedId === fromAddressId && !isKept
    if (!isLost) return back()
    navigate(isFiat ? Routes.WithdrawalAmount : Routes.WithdrawalAddressSelect, { assetId })
  }
  const leaveEmptyList = () => {
    // The user may be entering a new one above.
    if (!isInFront()) return
    const isChoice = ({ name }: { name: string }) => CHOICES.includes(name)
    if (isFiat || !getState().routes.some(isChoice)) return goBack()
    setRoutes(routes => routes.filter(isChoice))
  }
  return { goBack, leaveEmptyList }
}

/** Gives what removes a saved address, once the user has said so, and tells when that fails. */
export const useRemoveAddress = (options: Options) => {
  const { assetId, isFiat, saved } = options
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const [removedId, setRemovedId] = useState<string>()
  const { goBack, leaveEmptyList } = useWaysBack(options, removedId)
  const leave = useEffectEvent(leaveEmptyList)
  const [wasLast, setWasLast] = useState(false)

  useRemovalFailure(isFiat, () => setWasLast(false))

  // Not before it is gone: the exchange may refuse to remove it.
  const isRemoved = removedId !== undefined && !saved.some(({ id }) => id === removedId)
  const isListEmpty = wasLast && saved.length === 0
  useEffect(() => {
    if (isRemoved) trackEvent('Delete successful', { assetId })
  }, [isRemoved, assetId])
  useEffect(() => {
    if (isListEmpty) leave()
  }, [isListEmpty])

  return {
    goBack,
    remove: (address: WithdrawalAddress) => {
      trackEvent(isFiat ? 'Delete bank account' : 'Delete address', { assetId })
      void showDialog({
        title: t('Funding.manageAddresses.removeAddressAlert', { name: address.id }),
        buttons: [
          {
            text: t('Shared.cancel'),
            style: 'cancel',
            onPress: () => trackEvent('Delete cancelled', { assetId }),
          },
          {
            text: t('Shared.remove'),
            style: 'destructive',
            onPress: () => {
              dispatch(deleteWithdrawalAddress(address))
              setRemovedId(address.id)
              setWasLast(saved.length === 1)
            },
          },
        ],
      })
    },
  }
}
