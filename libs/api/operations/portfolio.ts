import { operationsOf, shape } from './operationsOf'
import type { PortfolioSummary } from './tradingRecords'

const operation = operationsOf('portfolio')

export const getPortfolioSummary = operation('getPortfolioSummary', 'GET /portfolio/summary', {
  result: shape<PortfolioSummary>,
})
export const getPortfolioDetail = operation('getPortfolioDetail', 'GET /portfolio/detail')
export const getPortfolioTransactions = operation('getPortfolioTransactions', 'GET /portfolio/transactions')
export const getPortfolioTransactionId = operation(
  'getPortfolioTransactionId',
  'GET /portfolio/transactions/{transaction_id}',
)
export const getPortfolioTransactionsV2 = operation(
  'getPortfolioTransactionsV2',
  'GET /portfolio/v2/transactions',
)
export const getPortfolioTransactionIdV2 = operation(
  'getPortfolioTransactionIdV2',
  'GET /portfolio/v2/transactions/{transaction_id}',
)
