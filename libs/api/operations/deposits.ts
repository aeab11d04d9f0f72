import { CsrfContextId } from '../CsrfContextId'
import type { AccountLimits, DepositAddress, DepositMethod, DepositStatus } from './fundingRecords'
import type {
  DirectDeposit,
  DirectFundingAccount,
  PlaidBalance,
  PlaidBank,
  PlaidDeposit,
  PlaidInstitutions,
  PlaidInstitutionsQuery,
  PlaidLink,
} from './linkedAccountRecords'
import { anyPayload, anyQuery, operationsOf, shape } from './operationsOf'

const operation = operationsOf('deposits')
const { CUSTODY, DEPOSIT } = CsrfContextId

const deposit = { csrf: DEPOSIT, ...anyPayload }

/** A method of an asset. */
interface Choice {
  asset: string
  method: string
  csrf_token?: string | null
}

export const getDepositMethods = operation('getDepositMethods', 'GET /deposits/methods', {
  query: shape<{ asset?: string; asset_type?: 'crypto' | 'fiat' }>,
  result: shape<DepositMethod[]>,
  lists: { '': ['name', 'asset'] },
})
/** Before a method's first use, where it asks for that. */
export const activateDepositRequest = operation('activateDepositRequest', 'POST /deposits/activate', {
  csrf: DEPOSIT,
  payload: shape<Choice>,
})
export const getDepositsLimits = operation('getDepositsLimits', 'GET /deposits/limits', {
  query: shape<{ asset: string; full_precision?: boolean }>,
  result: shape<AccountLimits>,
})
export const getDepositAddresses = operation('getDepositAddresses', 'GET /deposits/addresses', {
  query: shape<{ asset: string; method: string }>,
  // Of a bank it has the account alone, as `information`.
  result: shape<Partial<DepositAddress>[]>,
  lists: { '': [] },
})
export const createDepositAddress = operation('createDepositAddress', 'POST /deposits/addresses', {
  csrf: DEPOSIT,
  payload: shape<Choice & { otp?: string | null }>,
  result: shape<DepositAddress>,
})
export const listDepositStatus = operation('listDepositStatus', 'GET /deposits/statuses', {
  query: shape<{ asset?: string; limit?: number; tx_ids?: readonly string[] }>,
  result: shape<DepositStatus[]>,
  lists: { '': ['reference_id', 'asset', 'amount'] },
})
/** Gives the text that a Lightning wallet pays. */
export const encodeDepositRequest = operation('encodeDepositRequest', 'POST /deposits/encode', {
  csrf: DEPOSIT,
  payload: shape<Choice & { amount: string }>,
  result: shape<{ deposit_request: string }>,
})

// From a bank, through Plaid

export const createPlaidTokenLink = operation('createPlaidTokenLink', 'POST /deposits/plaid/create', {
  csrf: DEPOSIT,
  payload: shape<PlaidLink>,
  result: shape<{ link_token?: string }>,
})
export const activatePlaidTokenLink = operation('activatePlaidTokenLink', 'POST /deposits/plaid/activate', {
  csrf: DEPOSIT,
  payload: shape<{ public_token: string; asset: string; item_id?: string }>,
  result: shape<{ bank: PlaidBank; balances: PlaidBalance[] }>,
})
export const getPlaidInstitutionLogos = operation(
  'getPlaidInstitutionLogos',
  'GET /deposits/plaid/institution/logos',
  {
    query: shape<PlaidInstitutionsQuery>,
    result: shape<PlaidInstitutions>,
    lists: { institutions: ['institution_id', 'name'] },
  },
)
export const createPlaidDepositRequest = operation(
  'createPlaidDepositRequest',
  'POST /deposits/plaid/request',
  {
    csrf: DEPOSIT,
    payload: shape<PlaidDeposit>,
    result: shape<{ deposit?: { link_token?: string }; [detail: string]: unknown }>,
  },
)
export const deletePlaidAccount = operation('deletePlaidAccount', 'DELETE /deposits/plaid/{item_id}', {
  csrf: DEPOSIT,
  query: shape<{ asset: string }>,
  result: shape<{ status?: boolean }>,
})

// From an account at another service

export const directFundingInitializeAccount = operation(
  'directFundingInitializeAccount',
  'POST /deposits/direct/funding/initialize/account',
  {
    csrf: DEPOSIT,
    payload: shape<Choice>,
    result: shape<{ payload: { client_token: string; risk_correlation_id?: string | null } }>,
  },
)
export const directFundingConfirmAccount = operation(
  'directFundingConfirmAccount',
  'PUT /deposits/direct/funding/confirm/account',
  {
    csrf: DEPOSIT,
    payload: shape<Choice & { payload: { data: { device_data: string; nonce_token: string } } }>,
    result: shape<{ payload: { accounts: DirectFundingAccount[] } }>,
  },
)
export const directFundingCreateDepositRequest = operation(
  'directFundingCreateDepositRequest',
  'POST /deposits/direct/funding/create/deposit',
  { csrf: DEPOSIT, payload: shape<DirectDeposit> },
)
export const directFundingDeleteAccount = operation(
  'directFundingDeleteAccount',
  'DELETE /deposits/direct/funding/{account_id}',
  { csrf: DEPOSIT, payload: shape<Choice> },
)
export const createInteracDepositRequest = operation(
  'createInteracDepositRequest',
  'POST /deposits/interac/request',
  { csrf: DEPOSIT, payload: shape<Choice & { amount: string; otp?: string | null }> },
)

// By card

export const listStoredCards = operation('listStoredCards', 'GET /deposits/credit-card')
export const addCreditCard = operation('addCreditCard', 'POST /deposits/credit-card/add', deposit)
export const confirmCreditCard = operation(
  'confirmCreditCard',
  'POST /deposits/credit-card/3d-secure/confirm',
  deposit,
)
export const chargeCreditCard = operation('chargeCreditCard', 'POST /deposits/credit-card/ptl', deposit)
export const creditCardTransactionStatus = operation(
  'creditCardTransactionStatus',
  'GET /deposits/credit-card/ptl/{ref_id}/{quote_id}',
)
export const deleteCreditCard = operation('deleteCreditCard', 'DELETE /deposits/credit-card/{card_id}')

// From a bank, through pwmb

export const listStoredPwmb = operation('listStoredPwmb', 'GET /deposits/pwmb', anyQuery)
export const initiatesAddingNewAccountPwmb = operation(
  'initiatesAddingNewAccountPwmb',
  'POST /deposits/pwmb',
  deposit,
)
export const confirmPwmbAccount = operation('confirmPwmbAccount', 'PUT /deposits/pwmb', deposit)
export const fundRequestPwmb = operation('fundRequestPwmb', 'POST /deposits/pwmb/ptl', deposit)
export const transactionStatusPwmb = operation(
  'transactionStatusPwmb',
  'GET /deposits/pwmb/ptl/{ref_id}/{quote_id}',
)
export const deletePwmbAccount = operation('deletePwmbAccount', 'DELETE /deposits/pwmb/{account_id}')

// The rest

export const acceptSynapseTos = operation('acceptSynapseTos', 'POST /deposits/synapse/accepttos', deposit)
export const redeemVfeeVoucher = operation('redeemVfeeVoucher', 'POST /deposits/vfee/redeem', anyPayload)

// Into a custody vault; the two reads send what they ask for as a body

export const createCustodyDepositAddress = operation(
  'createCustodyDepositAddress',
  'POST /custody/vaults/{id}/deposits/addresses',
  { csrf: CUSTODY, ...anyPayload },
)
export const listCustodyDepositAddresses = operation(
  'listCustodyDepositAddresses',
  'PUT /custody/vaults/{id}/deposits/addresses',
  anyPayload,
)
export const getCustodyDepositInfo = operation(
  'getCustodyDepositInfo',
  'PUT /custody/vaults/{id}/deposits/info',
  anyPayload,
)

// Their keys in the query cache

export const getDepositMethodsCacheKeys = getDepositMethods.cacheKeys
export const activateDepositRequestCacheKeys = activateDepositRequest.cacheKeys
export const getDepositsLimitsCacheKeys = getDepositsLimits.cacheKeys
export const getDepositAddressesCacheKeys = getDepositAddresses.cacheKeys
export const createDepositAddressCacheKeys = createDepositAddress.cacheKeys
export const listDepositStatusCacheKeys = listDepositStatus.cacheKeys
export const encodeDepositRequestCacheKeys = encodeDepositRequest.cacheKeys
export const createPlaidTokenLinkCacheKeys = createPlaidTokenLink.cacheKeys
export const activatePlaidTokenLinkCacheKeys = activatePlaidTokenLink.cacheKeys
export const getPlaidInstitutionLogosCacheKeys = getPlaidInstitutionLogos.cacheKeys
export const createPlaidDepositRequestCacheKeys = createPlaidDepositRequest.cacheKeys
export const deletePlaidAccountCacheKeys = deletePlaidAccount.cacheKeys
export const directFundingInitializeAccountCacheKeys = directFundingInitializeAccount.cacheKeys
export const directFundingConfirmAccountCacheKeys = directFundingConfirmAccount.cacheKeys
export const directFundingCreateDepositRequestCacheKeys = directFundingCreateDepositRequest.cacheKeys
export const directFundingDeleteAccountCacheKeys = directFundingDeleteAccount.cacheKeys
export const createInteracDepositRequestCacheKeys = createInteracDepositRequest.cacheKeys
export const listStoredCardsCacheKeys = listStoredCards.cacheKeys
export const addCreditCardCacheKeys = addCreditCard.cacheKeys
export const confirmCreditCardCacheKeys = confirmCreditCard.cacheKeys
export const deleteCreditCardCacheKeys = deleteCreditCard.cacheKeys
export const listStoredPwmbCacheKeys = listStoredPwmb.cacheKeys
export const initiatesAddingNewAccountPwmbCacheKeys = initiatesAddingNewAccountPwmb.cacheKeys
export const confirmPwmbAccountCacheKeys = confirmPwmbAccount.cacheKeys
export const deletePwmbAccountCacheKeys = deletePwmbAccount.cacheKeys
export const acceptSynapseTosCacheKeys = acceptSynapseTos.cacheKeys
export const redeemVfeeVoucherCacheKeys = redeemVfeeVoucher.cacheKeys
