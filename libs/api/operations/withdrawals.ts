import { CsrfContextId } from '../CsrfContextId'
import type {
  AddressInfo,
  AccountLimits,
  LightningRequest,
  NewWithdrawal,
  WithdrawalAddress,
  WithdrawalFee,
  WithdrawalMethod,
  WithdrawalStatus,
} from './fundingRecords'
import type { AssetClass } from './marketRecords'
import { anyPayload, operationsOf, shape } from './operationsOf'

const operation = operationsOf('withdrawals')
const { CUSTODY, WITHDRAW } = CsrfContextId

/** With it, the exchange chooses the method of a withdrawal itself. */
interface Orchestration {
  withdrawal_orchestration?: boolean
}

export const createWithdrawal = operation('createWithdrawal', 'POST /withdrawals', {
  csrf: WITHDRAW,
  payload: shape<NewWithdrawal>,
  result: shape<{ reference_id?: string }>,
})
export const cancelWithdrawal = operation('cancelWithdrawal', 'DELETE /withdrawals/{ref_id}')
export const getWithdrawalStatus = operation('getWithdrawalStatus', 'GET /withdrawals/statuses', {
  query: shape<{ asset?: string }>,
  result: shape<WithdrawalStatus[]>,
  lists: { '': ['reference_id', 'asset', 'amount'] },
})
export const listFundingWithdrawalHolds = operation('listFundingWithdrawalHolds', 'GET /withdrawals/holds')
/** Reads a Lightning invoice. */
export const decodeWithdrawalRequest = operation(
  'decodeWithdrawalRequest',
  'GET /withdrawals/decode/{asset}/{method}/{encoded_request}',
  { path: shape<{ assetClass?: AssetClass }>, result: shape<LightningRequest> },
)
export const createInteracWithdrawalRequest = operation(
  'createInteracWithdrawalRequest',
  'POST /withdrawals/interac/request',
  { csrf: WITHDRAW, payload: shape<{ asset: string; amount: string; method: string; otp?: string | null }> },
)

// Methods, fees and limits

export const getWithdrawalMethods = operation('getWithdrawalMethods', 'GET /withdrawals/methods', {
  query: shape<Orchestration & { asset?: string; asset_type?: 'crypto' | 'fiat' }>,
  result: shape<WithdrawalMethod[]>,
  lists: { '': ['name', 'asset'] },
})
/** The methods of one asset. */
export const withdrawalMethodsInfo = operation('withdrawalMethodsInfo', 'GET /withdrawals/methods/{asset}', {
  query: shape<Orchestration>,
  result: shape<WithdrawalMethod[]>,
  lists: { '': ['name', 'asset'] },
})
export const getPublicWithdrawalMethods = operation(
  'getPublicWithdrawalMethods',
  'GET /withdrawals/public/methods',
)
export const getWithdrawalFee = operation('getWithdrawalFee', 'GET /withdrawals/fee', {
  query: shape<{
    asset: string
    method_name: string
    amount: string
    fee_included?: boolean
    fee_token?: string
  }>,
  result: shape<WithdrawalFee>,
})
export const getWithdrawalsLimits = operation('getWithdrawalsLimits', 'GET /withdrawals/limits', {
  query: shape<{ asset: string; full_precision?: boolean }>,
  result: shape<AccountLimits>,
})

// The address book

export const listWithdrawalAddresses = operation('listWithdrawalAddresses', 'GET /withdrawals/addresses', {
  query: shape<Orchestration & { asset?: string; method?: string }>,
  result: shape<WithdrawalAddress[]>,
  lists: { '': ['id', 'info'] },
})
/** An empty result: the address is valid. */
export const validateWithdrawalAddress = operation(
  'validateWithdrawalAddress',
  'POST /withdrawals/addresses/validate',
  {
    payload: shape<{ asset: string; asset_class: AssetClass; method: string; info: AddressInfo }>,
    result: shape<{ invalid?: unknown }>,
  },
)
export const createWithdrawalAddress = operation('createWithdrawalAddress', 'POST /withdrawals/addresses', {
  csrf: WITHDRAW,
  payload: shape<Orchestration & { name: string; info: AddressInfo; asset?: string; method?: string }>,
})
export const updateWithdrawalAddress = operation(
  'updateWithdrawalAddress',
  'PUT /withdrawals/addresses/{key}',
  { csrf: WITHDRAW, payload: shape<Orchestration & { new_name: string; info?: AddressInfo }> },
)
export const approveWithdrawalAddress = operation(
  'approveWithdrawalAddress',
  'POST /withdrawals/addresses/approve',
  anyPayload,
)
export const deleteWithdrawalAddress = operation(
  'deleteWithdrawalAddress',
  'DELETE /withdrawals/addresses/{key}',
)

// From a custody vault; reads, too, send what they ask for as a body

const custody = { csrf: CUSTODY, ...anyPayload }

export const getCustodyWithdrawalFees = operation(
  'getCustodyWithdrawalFees',
  'POST /custody/vaults/{id}/withdrawals/fees',
  custody,
)
export const getCustodyWithdrawalInfo = operation(
  'getCustodyWithdrawalInfo',
  'PUT /custody/vaults/withdrawals/info',
  anyPayload,
)
export const listCustodyWithdrawalAddresses = operation(
  'listCustodyWithdrawalAddresses',
  'PUT /custody/vaults/{id}/withdrawals/addresses',
  anyPayload,
)
export const updateCustodyWithdrawalAddresses = operation(
  'updateCustodyWithdrawalAddresses',
  'POST /custody/vaults/{id}/withdrawals/addresses',
  custody,
)
export const requestCustodyWithdrawal = operation(
  'requestCustodyWithdrawal',
  'POST /custody/vaults/{id}/withdrawals',
  custody,
)

// Their keys in the query cache

export const createWithdrawalCacheKeys = createWithdrawal.cacheKeys
export const listFundingWithdrawalHoldsCacheKeys = listFundingWithdrawalHolds.cacheKeys
export const createInteracWithdrawalRequestCacheKeys = createInteracWithdrawalRequest.cacheKeys
export const getWithdrawalMethodsCacheKeys = getWithdrawalMethods.cacheKeys
export const getPublicWithdrawalMethodsCacheKeys = getPublicWithdrawalMethods.cacheKeys
export const getWithdrawalFeeCacheKeys = getWithdrawalFee.cacheKeys
export const getWithdrawalsLimitsCacheKeys = getWithdrawalsLimits.cacheKeys
export const listWithdrawalAddressesCacheKeys = listWithdrawalAddresses.cacheKeys
export const validateWithdrawalAddressCacheKeys = validateWithdrawalAddress.cacheKeys
export const createWithdrawalAddressCacheKeys = createWithdrawalAddress.cacheKeys
export const updateWithdrawalAddressCacheKeys = updateWithdrawalAddress.cacheKeys
export const approveWithdrawalAddressCacheKeys = approveWithdrawalAddress.cacheKeys
export const deleteWithdrawalAddressCacheKeys = deleteWithdrawalAddress.cacheKeys
