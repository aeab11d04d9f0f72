import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import { qulTransitionByCountrySelector } from '@veltra/app-shared/flags/featureSelectors'
import {
  STORAGE_KEY_SHOW_QUL_DEPOSIT_POST_TRANSITION,
  STORAGE_KEY_SHOW_QUL_DEPOSIT_TRANSITION,
  STORAGE_KEY_SHOW_QUL_WITHDRAW_POST_TRANSITION,
  STORAGE_KEY_SHOW_QUL_WITHDRAW_TRANSITION,
} from '@veltra/app-shared/storageKeys'
import { syncStorageService } from '@veltra/framework/storage'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'
import { FundingMode } from '../fundingMode'

/** What keeps each notice from showing again. */
const KEYS = {
  before: {
    [FundingMode.Withdraw]: STORAGE_KEY_SHOW_QUL_WITHDRAW_TRANSITION,
    [FundingMode.Deposit]: STORAGE_KEY_SHOW_QUL_DEPOSIT_TRANSITION,
  },
  after: {
    [FundingMode.Withdraw]: STORAGE_KEY_SHOW_QUL_WITHDRAW_POST_TRANSITION,
    [FundingMode.Deposit]: STORAGE_KEY_SHOW_QUL_DEPOSIT_POST_TRANSITION,
  },
}

/** Without a date there is nothing before it. */
export const isBeforeQulTransition = (date: Date | null) =>
  date !== null && date.getTime() > getExchangeTime()

const getKey = (type: FundingMode, isBefore: boolean) => KEYS[isBefore ? 'before' : 'after'][type]

/**
 * Whether the user has yet to read that another company holds the account, from that date on. Before it, deposits go on as
 * ever.
 */
export const showQULTransitionWarning = (type: FundingMode, transitionDate: Date | null) => {
  const isBefore = isBeforeQulTransition(transitionDate)
  if (!transitionDate || (isBefore && type === FundingMode.Deposit)) return false
  return syncStorageService.getBoolean(getKey(type, isBefore)) ?? true
}

/** The user has read it. */
export const acknowledgeQulTransition = (type: FundingMode, isBefore: boolean) =>
  syncStorageService.set(getKey(type, isBefore), false)

/** When the accounts of the user's country move to another company; null where they don't. */
export const useQulTransitionDate = () => {
  const country = useSelector(accountProfileCountrySelector)
  const dates = useSelector(qulTransitionByCountrySelector)
  const seconds = Number((country && dates?.[country]) || 0)
  return useMemo(() => (seconds ? new Date(seconds * 1000) : null), [seconds])
}
