import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useStore } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import type { RootState } from '@veltra/framework/state'
import { setSelectedBankAccountIds } from '@veltra/funding/plaidUS/actions'
import { findPlaidBankByItemId, plaidBanksByStatusSelector } from '@veltra/funding/plaidUS/selectors'
import { usePlaidErrorHandler } from '@veltra/funding/plaidUS/usePlaidErrorHandler'
import { usePlaidLink } from '@veltra/funding/plaidUS/usePlaidLink'
import { Routes } from '@veltra/navigation/Routes'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { PlaidConnectionView } from '../components/PlaidConnectionView'

const CANCELLED: Readonly<Record<string, string>> = {
  'edit-account': 'Plaid: Edit cancelled',
  'reauthorize-account': 'Plaid: Reauthorize cancelled',
}

/** Lies behind Plaid, and leaves as soon as that has closed. */
export const PlaidBankConnecting = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const store = useStore<RootState>()
  const { replace } = useNavigation()
  const leave = useLeaveScreen()
  const whenInFront = useWhenInFront()
  const params = useParams<Routes.PlaidBankConnecting>()
  const { assetId, context, itemId } = params
  const showError = usePlaidErrorHandler()
  useBlockScreenWhileLoading(true)

  const trackCancel = () => {
    const event = CANCELLED[context]
    if (!event) return trackEvent('Plaid: Bank connect exited flow')
    const bank = findPlaidBankByItemId(plaidBanksByStatusSelector(store.getState()), itemId)
    trackEvent(event, {
      assetId,
      institutionId: bank?.institution_id,
      institutionName: bank?.institution_name,
    })
  }
  const { openPlaidLink } = usePlaidLink({
    onSuccess: async ({ institution_id, accounts = [] }, balances) => {
      const accountId = balances?.[0]?.account_id ?? accounts[0]?.account_id
      dispatch(setSelectedBankAccountIds(institution_id, accountId))
      if (await whenInFront()) replace(Routes.PlaidBankConnectonFinishing, params)
    },
    onCancel: () => {
      trackCancel()
      leave()
    },
    onError: async failure => {
      if (await whenInFront()) showError(failure)
    },
  })

  const open = useEffectEvent(openPlaidLink)
  useEffect(() => void open(itemId), [itemId])

  return <PlaidConnectionView title={t('Funding.connectingBank')} text={t('Funding.plaid.connectYourBank')} />
}
