import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { deleteWithdrawalAddress, setWithdrawalError } from '@veltra/funding/withdrawals/actions'
import { withdrawalChangeErrorSelector } from '@veltra/funding/withdrawals/selectors'
import { showDialog } from '@veltra/platform/dialogs'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

export const hasRemovalFailedSelector = (state: RootState) =>
  getLoading(state, deleteWithdrawalAddress).hasFailed

/** Other changes leave their errors in the same place, and are told by the screens that have sent them. */
const isUntoldSelector = (state: RootState) =>
  withdrawalChangeErrorSelector(state) !== undefined && hasRemovalFailedSelector(state)

/** Tells when a saved address or account can't be removed. */
export const useRemovalFailure = (isFiat: boolean, onFailure?: () => void) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const hasFailed = useSelector(isUntoldSelector) && isFocused
  const tell = useEffectEvent(async () => {
    onFailure?.()
    await showDialog({
      title: t('Funding.deleteAddressError.title'),
      message: t(`Funding.deleteAddressError.${isFiat ? 'messageAccount' : 'messageAddress'}`),
      buttons: [{ text: t('Shared.ok'), style: 'cancel' }],
      cancelable: true,
    })
    dispatch(setWithdrawalError())
  })
  useEffect(() => {
    if (hasFailed) void tell()
  }, [hasFailed])
}
