import { useState } from 'react'
import { useDispatch } from 'react-redux'
import { activatePlaidTokenLink, createPlaidTokenLink } from '@veltra/api/operations/deposits'
import type { PlaidBalance, PlaidBank } from '@veltra/api/operations/fundingRecords'
import { buildConfig } from '@veltra/framework/buildConfig'
import { runInSession } from '@veltra/framework/session'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import { isAndroid } from '@veltra/platform/os'
import type { LinkExit } from '@veltra/platform/plaidLink'
import { askPlaid } from '../askPlaid'
import { addPlaidBank } from './actions'
import { plaidUSModuleConfig } from './module'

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

/**
 * Gives what links a bank in the USA, or links it anew when it gets the id of a connection. Somebody else who signs in while
 * Plaid is open gets nothing of it.
 */
export const usePlaidLink = ({ onSuccess, onCancel, onError }: Handlers) => {
  const dispatch = useDispatch()
  const [loading, setLoading] = useState(false)
  const [activatingPlaidLinkToken, setActivating] = useState(false)

  const link = async (checkSession: () => void, itemId: string | undefined, asset: string) => {
    const created = await createPlaidTokenLink({ payload: { asset, item_id: itemId, ...getWayBack() } })
    const token = created.data.result?.link_token
    if (!token) throw new Error('Missing link_token in API response')

    const outcome = await askPlaid({ token, noLoadingState: false })
    checkSession()
    if ('exit' in outcome) return outcome.exit

    setActivating(true)
    const { publicToken: public_token } = outcome.success
    const { data } = await activatePlaidTokenLink({ payload: { public_token, asset, item_id: itemId } })
    if (!data.result) throw new Error('Missing result in API response')
    return data.result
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
