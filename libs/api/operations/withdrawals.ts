import { CsrfContextId } from '../CsrfContextId'
import { operationsOf, shape } from './operationsOf'

const operation = operationsOf('withdrawals')

export const getWithdrawalStatus = operation('getWithdrawalStatus', 'GET /withdrawals/statuses')
export const decodeWithdrawalRequest = operation(
  'decodeWithdrawalRequest',
  'GET /withdrawals/decode/{asset}/{method}/{encoded_request}',
)
export const getWithdrawalMethods = operation('getWithdrawalMethods', 'GET /withdrawals/methods')
export const getWithdrawalFee = operation('getWithdrawalFee', 'GET /withdrawals/fee', {
  query: shape<{
    asset: string
    method_name: string
    amount: string
    fee_included?: boolean
    fee_token?: string
  }>,
})
export const getWithdrawalsLimits = operation('getWithdrawalsLimits', 'GET /withdrawals/limits', {
  query: shape<{ asset: string; full_precision?: boolean }>,
})
export const listWithdrawalAddresses = operation('listWithdrawalAddresses', 'GET /withdrawals/addresses')
export const createWithdrawalAddress = operation('createWithdrawalAddress', 'POST /withdrawals/addresses', {
  csrf: CsrfContextId.WITHDRAW,
  payload: shape<{
    name: string
    info: Record<string, unknown>
    asset?: string
    method?: string
    withdrawal_orchestration?: boolean
  }>,
})
