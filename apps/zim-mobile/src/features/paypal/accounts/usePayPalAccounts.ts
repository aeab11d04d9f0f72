import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { ApiErrorCode, translateApiErrorCode } from '@veltra/api/errorCodes'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { createLoadingSelector } from '@veltra/framework/loading'
import { useLinkFirstAccountAnew } from '@veltra/funding/flow/useLinkFirstAccountAnew'
import { deletePayPalAccount, PAYPAL_METHOD } from '@veltra/funding/payPal/actions'
import { activePayPalAccountsSelector, payPalDepositAddressSelector } from '@veltra/funding/payPal/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { showDialog } from '@veltra/platform/dialogs'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { usePayPalFailure } from '../hooks/usePayPalFailure'

const isRemovingSelector = createLoadingSelector(deletePayPalAccount)

/** The linked accounts, and what removes them. Without any left, the user is led to link another. */
export const usePayPalAccounts = () => {
  const { t } = useTranslation()
  const { assetId } = useParams<Routes.PayPalManageAccounts>()
  const dispatch = useDispatch()
  const accounts = useSelector(activePayPalAccountsSelector)
  const method = useSelector(payPalDepositAddressSelector)

  const lastCount = useRef(accounts.length)
  const trackRemoval = useEffectEvent(() => trackEvent('Paypal: Delete wallet successful', { assetId }))
  useEffect(() => {
    if (accounts.length < lastCount.current) trackRemoval()
    lastCount.current = accounts.length
  }, [accounts.length])

  useLinkFirstAccountAnew(accounts.length > 0, { name: Routes.PayPalConnect, params: { assetId } })
  usePayPalFailure(
    'removal',
    error =>
      void showDialog({
        title: t('Funding.paypal.deleteAccount.failed'),
        message: error instanceof ApiErrorCode ? translateApiErrorCode(error) : undefined,
        buttons: [{ text: t('Shared.ok'), style: 'cancel' }],
        cancelable: true,
      }),
  )

  return {
    accounts,
    isRemoving: useSelector(isRemovingSelector),
    remove: (accountId: string) =>
      void showDialog({
        title: t('Funding.paypal.deleteAccount.title'),
        cancelable: true,
        buttons: [
          {
            text: t('Shared.cancel'),
            style: 'cancel',
            onPress: () => trackEvent('PayPal: Delete wallet cancelled', { assetId, accountId }),
          },
          {
            text: t('Shared.remove'),
            style: 'destructive',
            onPress: () => {
              trackEvent('Paypal: Delete wallet', { assetId, accountId })
              if (!method) return
              dispatch(
                deletePayPalAccount({
                  body: { method: PAYPAL_METHOD, asset: method.asset },
                  account_id: accountId,
                }),
              )
            },
          },
        ],
      }),
  }
}
