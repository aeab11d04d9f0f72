import { operationsOf, shape } from './operationsOf'

const operation = operationsOf('futures')

export const getFuturesAccountInfo = operation('getFuturesAccountInfo', 'GET /futures/account', {
  result: shape<{ has_account?: boolean }>,
})
