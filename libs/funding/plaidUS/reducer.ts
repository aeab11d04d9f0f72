import { partition } from 'es-toolkit/array'
import { omit } from 'es-toolkit/object'
import type { ApiErrorCode } from '@veltra/api/errorCodes'
import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import type { PlaidBalance, PlaidBank } from '@veltra/api/operations/linkedAccountRecords'
import { setAuthenticated } from '@veltra/authentication/authActions'
import { createReducer } from '@veltra/framework/createReducer'
import { hasFields, isOptional, isRecordOf, isText } from '@veltra/framework/kinds'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import { setPlaidUSDepositMethod } from '../deposits/actions'
import * as actions from './actions'

/** How much may be paid in from linked banks. Amounts are decimal texts. */
export interface PlaidLimits {
  accountLimits?: { concurrent?: { max?: number; used?: number } }
  depositLimits?: { maxPerDeposit?: string; rolling?: { max?: string; used?: string; periodHours?: number } }
  /** Unix seconds. */
  effectiveDateEstimate?: number
  dynamicWithdrawalHoldDays?: number
}

export interface PlaidBanksByStatus {
  readonly active: readonly PlaidBank[]
  /** The user has to sign in at these again. */
  readonly needs_update: readonly PlaidBank[]
}

export interface PlaidAccountIds {
  readonly institutionId: string
  readonly accountId: string
}

interface PlaidUSState {
  readonly balancesByAccountId: Readonly<Record<string, PlaidBalance | undefined>>
  /** In Base64; null for banks that have none, and nothing for those that nobody has asked for. */
  readonly logosByInstitutionId: Readonly<Record<string, string | null | undefined>>
  readonly depositAddress?: DepositMethod
  readonly banksByStatus?: PlaidBanksByStatus
  readonly limits?: PlaidLimits
  /** Where the user wants the money to come from. */
  readonly selectedDepositBankAccountIds?: PlaidAccountIds
  readonly depositRequestResponse?: object
  readonly depositRequestError?: ApiErrorCode
}

declare module '@veltra/framework/state' {
  interface RootState {
    plaidUS: PlaidUSState & PersistRecord
  }
}

export const PLAID_REDUCER_KEY = 'plaidUSReducer'

const INITIAL_STATE: PlaidUSState = Object.freeze({ balancesByAccountId: {}, logosByInstitutionId: {} })

/** The exchange tells the real one with its methods. */
const DEFAULT_MOST_BANKS = 10

/** A bank at which the user has to sign in again may come without its accounts. */
const withAccounts = ({ accounts = [], ...bank }: PlaidBank): PlaidBank => ({ ...bank, accounts })

export const getPlaidBanksByStatus = (banks: readonly PlaidBank[] = []): PlaidBanksByStatus => {
  const [active, needs_update] = partition(banks.map(withAccounts), ({ status }) => status === 'active')
  return { active, needs_update }
}

const getBanks = ({ banksByStatus }: PlaidUSState) => [
  ...(banksByStatus?.active ?? []),
  ...(banksByStatus?.needs_update ?? []),
]

const filterBank = (state: PlaidUSState, { item_id }: PlaidBank) =>
  getBanks(state).filter(bank => bank.item_id !== item_id)

const countBanks = (limits: PlaidLimits | undefined, used: number): PlaidLimits => ({
  ...limits,
  accountLimits: {
    ...limits?.accountLimits,
    concurrent: { max: limits?.accountLimits?.concurrent?.max || DEFAULT_MOST_BANKS, used },
  },
})

const updatePlaidDepositMethod = (
  state: PlaidUSState,
  banks: readonly PlaidBank[] | undefined,
  limits?: PlaidLimits,
): PlaidUSState => {
  const banksByStatus = getPlaidBanksByStatus(banks)
  return { ...state, banksByStatus, limits: limits ?? countBanks(state.limits, banksByStatus.active.length) }
}

/** What a method tells of the accounts that are linked for it. */
interface LinkedAccounts {
  plaid_banks_info?: readonly PlaidBank[]
  miscellaneous?: PlaidLimits
}

const forgetOutcome = (state: PlaidUSState): PlaidUSState =>
  omit(state, ['depositRequestResponse', 'depositRequestError'])

const reducer = createReducer<PlaidUSState>(INITIAL_STATE, on => [
  on(setPlaidUSDepositMethod, (state, { payload: { plaidDepositMethod } }) => {
    if (!plaidDepositMethod) return state
    const { information, ...depositAddress } = plaidDepositMethod
    const linked = information?.[0] as LinkedAccounts | undefined
    const next = { ...state, depositAddress }
    return linked ? updatePlaidDepositMethod(next, linked.plaid_banks_info, linked.miscellaneous) : next
  }),
  on(actions.addPlaidBank, (state, { payload: { bank } }) =>
    updatePlaidDepositMethod(state, [bank, ...filterBank(state, bank)]),
  ),
  on(actions.deletePlaidBank, (state, { payload: { bank } }) =>
    updatePlaidDepositMethod(state, filterBank(state, bank)),
  ),
  on(actions.setPlaidLogosByInstitutionId, (state, { payload: { logos, requestedInstitutionIds } }) => {
    const logoOf = new Map(logos.map(({ plaid_institution_id, logo }) => [plaid_institution_id, logo]))
    const found = requestedInstitutionIds.map(id => [id, logoOf.get(id) ?? null])
    return {
      ...state,
      logosByInstitutionId: { ...state.logosByInstitutionId, ...Object.fromEntries(found) },
    }
  }),
  on(actions.setPlaidAccountBalances, (state, { payload: { balances = [] } }) => ({
    ...state,
    balancesByAccountId: {
      ...state.balancesByAccountId,
      ...Object.fromEntries(balances.map(balance => [balance.account_id, balance])),
    },
  })),
  on(actions.setSelectedBankAccountIds, (state, { payload: { institutionId, accountId } }) =>
    institutionId && accountId
      ? { ...state, selectedDepositBankAccountIds: { institutionId, accountId } }
      : omit(state, ['selectedDepositBankAccountIds']),
  ),

  on(actions.executePlaidUSDeposit, forgetOutcome),
  on(actions.resetPlaidUSDeposit, forgetOutcome),
  on(actions.executePlaidUSDepositSuccess, (state, { payload }) => ({
    ...forgetOutcome(state),
    depositRequestResponse: payload,
  })),
  on(actions.executePlaidUSDepositFailed, (state, { payload: { error } }) => ({
    ...forgetOutcome(state),
    depositRequestError: error,
  })),

  on(actions.clearAllPlaidUSData, () => INITIAL_STATE),
  on(setAuthenticated, (state, { payload }) => (payload.authenticated ? state : INITIAL_STATE)),
])

export const plaidUSReducer = persistReducer<PlaidUSState>(
  {
    key: PLAID_REDUCER_KEY,
    whitelist: ['logosByInstitutionId', 'selectedDepositBankAccountIds'],
    kinds: {
      logosByInstitutionId: isRecordOf(isOptional(isText)),
      selectedDepositBankAccountIds: isOptional(hasFields({ institutionId: isText, accountId: isText })),
    },
    timeout: 0,
  },
  reducer,
)
