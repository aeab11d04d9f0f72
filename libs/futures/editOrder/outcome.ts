import {
  getHistoricSize,
  readFuturesOutcome,
  type KnownFuturesOrder,
  type OutcomeClient,
} from '../trading/outcome'
import type { FuturesOrderEdit } from './payload'

const isSamePrice = (sent: number | null | undefined, price: string | undefined) =>
  typeof sent !== 'number' || Number(price) === sent

/** What has become of an order that was changed. Until the history has come that far, it tells of the order as it was. */
export const readEditOutcome = (
  { orderId, size, limitPrice, stopPrice }: FuturesOrderEdit,
  client: OutcomeClient,
  patienceInMs?: number,
) => {
  const isDecided = ({ terms }: KnownFuturesOrder) =>
    !!terms &&
    getHistoricSize(terms).eq(size) &&
    isSamePrice(limitPrice, terms.limitPrice) &&
    isSamePrice(stopPrice, terms.stopPrice)
  return readFuturesOutcome({ orderId, reach: 'latest', isDecided, patienceInMs }, client)
}
