import { useState } from 'react'
import { useDispatch, useStore } from 'react-redux'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { activatePlaidTokenLink, createPlaidTokenLink } from '@veltra/api/operations/deposits'
import type { PlaidBalance, PlaidBank } from '@veltra/api/operations/linkedAccountRecords'
import { buildConfig } from '@veltra/framework/buildConfig'
import { runInSession } from '@veltra/framework/session'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import type { RootState } from '@veltra/framework/state'
import { isAndroid } from '@veltra/platform/os'
import type { LinkExit } from '@veltra/platform/plaidLink'
import { askPlaid } from '../askPlaid'
import { lookAgain } from '../lookAgain'
import { addPlaidBank } from './actions'
import { plaidUSModuleConfig } from './module'
import { allPlaidBanksSelector } from './selectors'
import { BANK_REQUEST, useReadPlaidBanks } from './useReadPlaidBanks'

interface Handlers {
  onSuccess: (bank: PlaidBank, balances: readonly PlaidBalance[] | undefined) => void
  /** The user has left. */
  onCancel: (exit: LinkExit) => void
  /** Gets what Plaid has left with, or what else went wrong. */
  onError: (failure: unknown) => void
}

/** Where Plaid leads back to. */
const getWayBack = () =>
  isAndroid
    ? { android_package_name: plaidUSModuleConfig('androidPackageName') }
    : { redirect_uri: `${buildConfig.VELTRA_URL}${plaidUSModuleConfig('plaidRedirectUrl')}` }

interface Activation {
  asset: string
  public_token: string
  item_id?: string
}

/** Has the exchange take over what the user has agreed to at the bank. */
const useActivation = () => {
  const { getState } = useStore<RootState>()
  const readBanks = useReadPlaidBanks()
  return async (payload: Activation): Promise<{ bank: PlaidBank; balances?: readonly PlaidBalance[] }> => {
    const known = allPlaidBanksSelector(getState()).map(({ item_id }) => item_id)
    try {
      const { data } = await activatePlaidTokenLink({ payload, options: BANK_REQUEST })
      if (!data.result) throw new Error('Missing result in API response')
      return data.result
    } catch (failure) {
      if (failure instanceof SessionEnded || isRefusal(failure)) throw failure
      // Who linked it again would have it twice.
      const bank = await lookAgain(async () =>
        (await readBanks()).find(({ item_id, status }) =>
          payload.item_id ? item_id === payload.item_id && status === 'active' : !known.includes(item_id),
        ),
      )
      if (!bank) throw failure
      return { bank }
    }
  }
}

/**
 * Gives what links a bank in the USA, or links it anew when it gets the id of a connection. Somebody else who signs in while
 * Plaid is open gets nothing of it.
 */
export const usePlaidLink = ({ onSuccess, onCancel, onError }: Handlers) => {
  const dispatch = useDispatch()
  const [loading, setLoading] = useState(false)
  const [activatingPlaidLinkToken, setActivating] = useState(false)
  const activate = useActivation()

  const link = async (checkSession: () => void, itemId: string | undefined, asset: string) => {
    const payload = { asset, item_id: itemId, ...getWayBack() }
    const created = await createPlaidTokenLink({ payload, options: BANK_REQUEST })
    const token = created.data.result?.link_token
    if (!token) throw new Error('Missing link_token in API response')

    const outcome = await askPlaid({ token, noLoadingState: false })
    checkSession()
    if ('exit' in outcome) return outcome.exit

    setActivating(true)
    return activate({ public_token: outcome.success.publicToken, asset, item_id: itemId })
  }

  const openPlaidLink = async (itemId?: string, asset = 'USD') => {
    setLoading(true)
    try {
      const outcome = await runInSession(checkSession => link(checkSession, itemId, asset))
      if ('bank' in outcome) {
        dispatch(addPlaidBank(asset, outcome.bank, outcome.balances))
        onSuccess(outcome.bank, outcome.balances)
      } else if (outcome.error?.errorCode) onError(outcome)
      else onCancel(outcome)
    } catch (failure) {
      if (!(failure instanceof SessionEnded)) onError(failure)
    } finally {
      setActivating(false)
      setLoading(false)
    }
  }

  return { loading, activatingPlaidLinkToken, openPlaidLink }
}
