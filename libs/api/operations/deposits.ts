import type { Query } from '../address'
import { CsrfContextId } from '../CsrfContextId'
import { operationsOf, shape } from './operationsOf'

const operation = operationsOf('deposits')

export const getDepositMethods = operation('getDepositMethods', 'GET /deposits/methods')
export const getDepositsLimits = operation('getDepositsLimits', 'GET /deposits/limits', {
  query: shape<{ asset: string; full_precision?: boolean }>,
})
export const getDepositAddresses = operation('getDepositAddresses', 'GET /deposits/addresses', {
  query: shape<{ asset: string; method: string }>,
})
export const createDepositAddress = operation('createDepositAddress', 'POST /deposits/addresses', {
  csrf: CsrfContextId.DEPOSIT,
  payload: shape<{ asset: string; method: string; otp?: string; csrf_token?: string }>,
})
export const activateDepositRequest = operation('activateDepositRequest', 'POST /deposits/activate', {
  csrf: CsrfContextId.DEPOSIT,
  payload: shape<{ asset: string; method: string; csrf_token?: string }>,
})
export const listDepositStatus = operation('listDepositStatus', 'GET /deposits/statuses')
export const encodeDepositRequest = operation('encodeDepositRequest', 'POST /deposits/encode', {
  csrf: CsrfContextId.DEPOSIT,
  payload: shape<{ asset: string; method: string; amount: string; csrf_token?: string }>,
  result: shape<{ deposit_request: string }>,
})
export const getPlaidInstitutionLogos = operation(
  'getPlaidInstitutionLogos',
  'GET /deposits/plaid/institution/logos',
  { query: shape<Query> },
)
