import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { qulTransitionByCountrySelector } from '@veltra/app-shared/flags/featureSelectors'
import {
  STORAGE_KEY_SHOW_QUL_DEPOSIT_POST_TRANSITION,
  STORAGE_KEY_SHOW_QUL_WITHDRAW_POST_TRANSITION,
  STORAGE_KEY_SHOW_QUL_WITHDRAW_TRANSITION,
} from '@veltra/app-shared/storageKeys'
import { syncStorageService } from '@veltra/framework/storage'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'
import { FundingMode } from '../fundingMode'

/** What keeps the notice from showing again, by the way of the money. Before the date, deposits go on as ever. */
const KEYS = {
  before: {
    [FundingMode.Withdraw]: STORAGE_KEY_SHOW_QUL_WITHDRAW_TRANSITION,
    [FundingMode.Deposit]: undefined,
  },
  after: {
    [FundingMode.Withdraw]: STORAGE_KEY_SHOW_QUL_WITHDRAW_POST_TRANSITION,
    [FundingMode.Deposit]: STORAGE_KEY_SHOW_QUL_DEPOSIT_POST_TRANSITION,
  },
}

/** Whether the user has yet to read that another company holds the account, from that date on. */
export const showQULTransitionWarning = (type: FundingMode, transitionDate: Date | null) => {
  const distance = transitionDate ? transitionDate.getTime() - Date.now() : 0
  if (distance === 0) return false
  const key = KEYS[distance > 0 ? 'before' : 'after'][type]
  return key !== undefined && (syncStorageService.getBoolean(key) ?? true)
}

/** When the accounts of the user's country move to another company; null where they don't. */
export const useQulTransitionDate = () => {
  const country = useSelector(accountProfileCountrySelector)
  const dates = useSelector(qulTransitionByCountrySelector)
  const seconds = Number((country && dates?.[country]) || 0)
  return useMemo(() => (seconds ? new Date(seconds * 1000) : null), [seconds])
}
