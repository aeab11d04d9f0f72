import * as ledgers from '../../operations/ledgers'
import { anyPayload } from '../../operations/operationsOf'
import * as portfolio from '../../operations/portfolio'
import { CsrfContextId } from '../CsrfContextId'
import { resourceOf, row } from '../resourceOf'

export class Audits extends resourceOf('audits', {
  auditProof: row('GET /audits/{audit_id}/proof/{proof_id}'),
  listBalanceAudits: row('GET /audits'),
}) {}

export class Exports extends resourceOf('exports', {
  cancelHistoryExports: row('PUT /exports/{id}/cancel', { csrf: CsrfContextId.HistoryExport }),
  createHistoryExports: row('POST /exports', { csrf: CsrfContextId.HistoryExport, ...anyPayload }),
  deleteHistoryExports: row('DELETE /exports/{id}', { csrf: CsrfContextId.HistoryExport }),
  downloadHistoryExports: row('GET /exports/{id}'),
  listHistoryExports: row('GET /exports'),
}) {}

export class Ledgers extends resourceOf('ledgers', ledgers, ['getLedgersInfo']) {}

export class Portfolio extends resourceOf('portfolio', portfolio, [
  'getPortfolioDetail',
  'getPortfolioSummary',
  'getPortfolioTransactions',
  'getPortfolioTransactionsV2',
]) {}

export class Reports extends resourceOf('reports', {
  downloadReport: row('GET /reports/{id}', { isPlainReply: true }),
  listReports: row('GET /reports'),
}) {}
