import type { Tell } from '@veltra/api/createMoneyEpic'
import type { ApiErrorCode } from '@veltra/api/errorCodes'
import type { PlaidBalance, PlaidBank } from '@veltra/api/operations/linkedAccountRecords'
import { createAction } from '@veltra/framework/createAction'

type Account = PlaidBank['accounts'][number]

/** The exchange has unlinked a bank. */
export const deletePlaidBank = createAction(
  'PLAID_US/DELETE_PLAID_BANK',
  (asset: string, bank: PlaidBank) => ({
    asset,
    bank,
  }),
)
/** The exchange has linked a bank, or has renewed its link. */
export const addPlaidBank = createAction(
  'PLAID_US/ADD_PLAID_BANK',
  (asset: string, bank: PlaidBank, balances?: readonly PlaidBalance[]) => ({ asset, bank, balances }),
)
/** Without both, the first account serves again. */
export const setSelectedBankAccountIds = createAction(
  'PLAID_US/SET_SELECTED_BANK_ACCOUNT_IDS',
  (institutionId?: string, accountId?: string) => ({ institutionId, accountId }),
)

export const loadPlaidInstitutionLogos = createAction(
  'PLAID_US/LOAD_PLAID_INSTITUTION_LOGOS',
  (institutionIds: readonly string[]) => ({ institutionIds }),
)
/** Banks that were asked for and aren't among the logos have none. */
export const setPlaidLogosByInstitutionId = createAction(
  'PLAID_US/SET_PLAID_LOGOS_BY_INSTITUTION_ID',
  (
    logos: readonly { plaid_institution_id: string; logo: string }[],
    requestedInstitutionIds: readonly string[],
  ) => ({ logos, requestedInstitutionIds }),
)
export const setPlaidAccountBalances = createAction(
  'PLAID_US/SET_PLAID_BALANCES',
  (balances?: readonly PlaidBalance[]) => ({ balances }),
)
export const clearAllPlaidUSData = createAction('PLAID_US/CLEAR_ALL')

/** Takes the money from the account. The amount is a decimal text. */
export const executePlaidUSDeposit = createAction(
  'PLAID_US/EXECUTE_DEPOSIT',
  (amount: string, bank: PlaidBank, account: Account, otp?: string, tell?: Tell) => ({
    amount,
    bank,
    account,
    otp,
    tell,
  }),
)
/** Forgets what became of the last deposit. */
export const resetPlaidUSDeposit = createAction('PLAID_US/DEPOSIT_RESET')
export const executePlaidUSDepositSuccess = createAction(
  'PLAID_US/EXECUTE_DEPOSIT_SUCCESS',
  (result: object) => result,
)
/** With `API_FUNDING_OUTCOME_UNKNOWN`, the money may be on its way. */
export const executePlaidUSDepositFailed = createAction(
  'PLAID_US/EXECUTE_DEPOSIT_FAILED',
  (error: ApiErrorCode) => ({ error }),
)
