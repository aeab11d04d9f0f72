import { encodeQuery, type Query } from '@veltra/api/address'
import { readList, type NeededFields } from '@veltra/api/readLists'
import type { RestFuturesTicker } from '@veltra/market-data/tickers/transforms'
import type { FuturesOrderEdit } from '../editOrder/payload'
import type { AccountLogEntry } from '../history/state'
import type { NewFuturesOrder } from '../orderForm/payload'
import type { LeveragePreference, MaxOrder, PnlPreference } from '../orderForm/state'
import type { FeeSchedule, FundingRate } from '../slice/state'
import type { FuturesInstrumentRecord } from '../symbols/createFuturesSymbol'
import type { HistoryElement } from '../symbols/orderHistory'
import type { FuturesExecution } from '../symbols/transforms'
import { AUTH_URL, FuturesSession, type FuturesRequest } from './FuturesSession'
import { refuseOnErrors } from './getErrorKey'

export interface FuturesCandle {
  time?: number
  open?: string
  high: string
  low: string
  close: string
  volume?: string
}

interface HistoryPage<Element> {
  elements: Element[]
  continuationToken?: string
  len?: number
}

export interface InitialMarginQuery {
  orderType: string
  size: number
  symbol: string
  limitPrice?: number
  side: string
}

interface InitialMargin {
  initialMarginBuy?: number
  initialMarginSell?: number
  initialMarginBuyError?: string
  initialMarginSellError?: string
}

interface OrderRecord {
  orderId?: string
  [field: string]: unknown
}

export interface SendOrderAnswer {
  orderEvents?: { order?: OrderRecord; orderPriorExecution?: OrderRecord; orderTrigger?: { uid?: string } }[]
  errors?: { message?: string }[]
}

export interface EditOrderAnswer {
  errors?: { message?: string }[]
  [field: string]: unknown
}

/** The venue may refuse with the status of a success. */
type Refusable = Pick<SendOrderAnswer, 'errors'>

const V3 = '/derivatives/api/v3'
const V4 = '/derivatives/api/v4'
const CHARTS = '/api/charts/v1'
const HISTORY = '/api/history/v3'

/** For the transfer's own text. */
export const INSUFFICIENT_FUNDS_ERROR = 'Insufficient funds'

const post = (body?: object): FuturesRequest => ({ method: 'POST', body: body && JSON.stringify(body) })
const put = (body?: object): FuturesRequest => ({ ...post(body), method: 'PUT' })
const MARKET_DATA: FuturesRequest = { outlivesSession: true }

/** The one client of the futures exchange. */
export class FuturesApiService extends FuturesSession {
  getFuturesInstruments() {
    return this.fetchList<FuturesInstrumentRecord>(
      `${V4}/instruments`,
      'instruments',
      ['symbol'],
      MARKET_DATA,
    )
  }

  getTickers() {
    return this.fetchList<RestFuturesTicker>(`${V3}/tickers`, 'tickers', ['symbol'], MARKET_DATA)
  }

  getMarketCharts(symbol: string, tickType: string, resolution: string, query?: Query) {
    const text = encodeQuery(query)
    const path = [CHARTS, ...[tickType, symbol, resolution].map(encodeURIComponent)].join('/')
    return this.fetch<{ candles?: FuturesCandle[] }>(text ? `${path}?${text}` : path, MARKET_DATA)
  }

  getMarketFeeSchedules() {
    return this.fetchList<FeeSchedule>(`${V4}/feeschedules`, 'feeSchedules', ['uid', 'tiers'])
  }

  async getMarketFeeSchedulesVolumes() {
    const path = `${V4}/feeschedules/volumes`
    const { volumesByFeeSchedule = {} } = await this.fetch<{ volumesByFeeSchedule?: Record<string, number> }>(
      path,
    )
    return volumesByFeeSchedule
  }

  getHistoricalFundingRate(symbol: string) {
    const path = `${V4}/historicalfundingrates?${encodeQuery({ symbol })}`
    return this.fetchList<FundingRate>(path, 'rates', ['timestamp'], MARKET_DATA)
  }

  sendOrder(order: NewFuturesOrder, signal?: AbortSignal) {
    return this.fetch<SendOrderAnswer>(`${V4}/sendorder`, { ...post(order), signal })
  }

  sendEditOrder(edit: FuturesOrderEdit, signal?: AbortSignal) {
    return this.fetch<EditOrderAnswer>(`${V4}/editorder`, { ...put(edit), signal })
  }

  async cancelOrder({ cliOrdId, order_id }: { cliOrdId?: string; order_id?: string }) {
    if (!cliOrdId && !order_id) throw new Error('Must supply either `cliOrdId` or `order_id`')
    refuseOnErrors(await this.fetch<Refusable>(`${V4}/cancelorder`, post({ cliOrdId, order_id })))
  }

  async cancelAllOrders(filter?: object) {
    type Answer = Refusable & { cancelled?: readonly string[] }
    return refuseOnErrors(await this.fetch<Answer>(`${V4}/cancelallorders`, post(filter)))
  }

  maxOrderSize(symbol: string, orderType: string, limitPrice?: number) {
    return this.fetch<MaxOrder>(`${V4}/initialmargin/maxordersize`, post({ symbol, orderType, limitPrice }))
  }

  getInitialMarginRequirements(query: InitialMarginQuery) {
    return this.fetch<InitialMargin>(`${V4}/initialmargin`, post({ ...query, makerOnly: false }))
  }

  async getLeveragePreferences() {
    const path = `${V4}/leveragepreferences`
    const leveragePreferences = await this.fetchList<LeveragePreference>(path, 'leveragePreferences', [
      'symbol',
    ])
    return { leveragePreferences }
  }

  /** Without a leverage the market goes back to cross margin. */
  setLeveragePreference(symbol: string, maxLeverage?: number) {
    return this.fetch(`${V4}/leveragepreferences?${encodeQuery({ maxLeverage, symbol })}`, put())
  }

  async getPnlPreferences() {
    return {
      preferences: await this.fetchList<PnlPreference>(`${V4}/pnlpreferences`, 'preferences', ['symbol']),
    }
  }

  setPnlPreference(symbol: string, pnlPreference: string) {
    return this.fetch(`${V4}/pnlpreferences?${encodeQuery({ pnlPreference, symbol })}`, put())
  }

  /** Takes in what has left the spot wallet. */
  transferNotify(currency: string, amount: number | string) {
    const path = `${V4}/crossexchangetransfer/in/destination-wallet`
    return this.fetch(path, post({ currency, amount, destinationWallet: 'flex' }))
  }

  transferToSpot(currency: string, amount: number | string, signal?: AbortSignal) {
    const path = `${V4}/crossexchangetransfer/out`
    return this.fetch(path, { ...post({ currency, amount, sourceWallet: 'flex' }), signal })
  }

  getOrders(query: { count?: number; continuation_token?: string }) {
    return this.fetchPage<HistoryElement>(`${HISTORY}/orders?${encodeQuery(query)}`, ['uid'])
  }

  getTradesHistory(query?: { count?: number; continuation_token?: string; since?: number }) {
    const path = `${HISTORY}/executions`
    return this.fetchPage<{ event?: { execution?: { execution: FuturesExecution } } }>(
      query ? `${path}?${encodeQuery(query)}` : path,
      ['event.execution.execution.order.tradeable'],
    )
  }

  getAccountLog(query: { count?: number; info?: string; to?: number | string }) {
    return this.fetchList<AccountLogEntry>(`${HISTORY}/account-log?${encodeQuery(query)}`, 'logs', [
      'id',
      'asset',
      'info',
      'date',
    ])
  }

  acceptTermsAndConditions() {
    return this.fetch(`${V4}/terms-and-conditions/sgb_terms_and_conditions`, post({ response: true }))
  }

  activateVeltraTransfers() {
    return this.fetch(`${AUTH_URL}/account/activate-veltra-transfers`, post())
  }

  setInvestorType(investorType: string) {
    return this.fetch(`${V4}/ukretailpopup`, put({ investorType }))
  }

  private async fetchList<Item>(
    path: string,
    name: string,
    needed: NeededFields,
    request?: FuturesRequest,
  ): Promise<Item[]> {
    return readList((await this.fetch<Record<string, Item[] | undefined>>(path, request))[name], needed, name)
  }

  private async fetchPage<Element>(path: string, needed: NeededFields): Promise<HistoryPage<Element>> {
    const page = await this.fetch<Partial<HistoryPage<Element>>>(path)
    return { ...page, elements: readList(page.elements, needed, path.split('?')[0]!) }
  }
}
