import { useState } from 'react'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { deletePlaidAccount } from '@veltra/api/operations/deposits'
import type { PlaidBank } from '@veltra/api/operations/linkedAccountRecords'
import { csrfAuthSelector } from '@veltra/authentication/auth'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import type { RootState } from '@veltra/framework/state'
import { lookAgain } from '../lookAgain'
import { deletePlaidBank } from './actions'
import { logosByInstitutionIdSelector, plaidBanksByStatusSelector } from './selectors'
import { BANK_REQUEST, useReadPlaidBanks } from './useReadPlaidBanks'

interface Handlers {
  handlePlaidError: (failure?: unknown) => void
  onDeleteAccount: (bank: PlaidBank) => void
}

/** The linked banks, and what unlinks one. */
export const usePlaidBanks = ({ handlePlaidError, onDeleteAccount }: Handlers) => {
  const dispatch = useDispatch()
  const store = useStore<RootState>()
  const readBanks = useReadPlaidBanks()
  /** By their institutions, once for each removal under way. */
  const [disabledBankIds, setDisabledBankIds] = useState<readonly string[]>([])

  /** Whether the bank is gone, be it by this or by an earlier request. */
  const unlink = async ({ item_id }: PlaidBank) => {
    const request = { path: { itemId: item_id }, query: { asset: 'USD' } }
    try {
      const { data } = await deletePlaidAccount({ ...request, options: BANK_REQUEST })
      return !!data.result?.status
    } catch (failure) {
      if (failure instanceof SessionEnded) throw failure
      const isGone = async () => (await readBanks()).every(known => known.item_id !== item_id) || undefined
      if (!(await (isRefusal(failure) ? isGone() : lookAgain(isGone)))) throw failure
      return true
    }
  }

  const deleteAccount = async (bank: PlaidBank) => {
    if (!csrfAuthSelector(store.getState())) return handlePlaidError()
    const { institution_id } = bank
    setDisabledBankIds(ids => [...ids, institution_id])
    try {
      if (!(await unlink(bank))) return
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
