import { useState } from 'react'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { deletePlaidAccount } from '@veltra/api/operations/deposits'
import type { PlaidBank } from '@veltra/api/operations/fundingRecords'
import { csrfAuthSelector } from '@veltra/authentication/auth'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import type { RootState } from '@veltra/framework/state'
import { deletePlaidBank } from './actions'
import { logosByInstitutionIdSelector, plaidBanksByStatusSelector } from './selectors'

interface Handlers {
  handlePlaidError: (failure?: unknown) => void
  onDeleteAccount: (bank: PlaidBank) => void
}

/** The linked banks, and what unlinks one. */
export const usePlaidBanks = ({ handlePlaidError, onDeleteAccount }: Handlers) => {
  const dispatch = useDispatch()
  const store = useStore<RootState>()
  /** By their institutions, once for each removal under way. */
  const [disabledBankIds, setDisabledBankIds] = useState<readonly string[]>([])

  const deleteAccount = async (bank: PlaidBank) => {
    if (!csrfAuthSelector(store.getState())) return handlePlaidError()
    const { institution_id, item_id } = bank
    setDisabledBankIds(ids => [...ids, institution_id])
    try {
      const { data } = await deletePlaidAccount({ path: { itemId: item_id }, query: { asset: 'USD' } })
      if (!data.result?.status) return
      dispatch(deletePlaidBank('USD', bank))
      onDeleteAccount(bank)
    } catch (failure) {
      if (!(failure instanceof SessionEnded)) handlePlaidError(failure)
    } finally {
      setDisabledBankIds(ids => ids.toSpliced(ids.indexOf(institution_id), 1))
    }
  }

  return {
    logosByInstitutionId: useSelector(logosByInstitutionIdSelector),
    banksByStatus: useSelector(plaidBanksByStatusSelector),
    deleteAccount,
    disabledBankIds,
  }
}
