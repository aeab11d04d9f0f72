import { anyPayload } from '../../operations/operationsOf'
import { CsrfContextId } from '../CsrfContextId'
import { resourceOf, row } from '../resourceOf'

const change = { csrf: CsrfContextId.Otc, ...anyPayload }

export class Otc extends resourceOf(
  'otc',
  {
    checkOtcClient: row('GET /otc/client'),
    createOtcQuoteRequest: row('POST /otc/quotes', change),
    getOtcActiveQuotes: row('GET /otc/quotes'),
    getOtcDashboardOverview: row('GET /otc/overview'),
    getOtcExportHistory: row('GET /otc/quotes/history/exports'),
    getOtcExposures: row('GET /otc/exposures'),
    getOtcHistoricalQuotes: row('GET /otc/quotes/history'),
    getOtcOptionsTradeHistory: row('GET /otc/trade-history/options'),
    getOtcPairs: row('GET /otc/pairs'),
    getOtcSpotTradeHistory: row('GET /otc/trade-history/spot'),
    requestOtcEmailExport: row('POST /otc/quotes/history/exports', change),
    updateOtcQuote: row('PUT /otc/quotes/{id}', change),
  },
  ['getOtcOptionsTradeHistory', 'getOtcSpotTradeHistory'],
) {}
