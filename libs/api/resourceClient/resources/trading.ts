import * as futures from '../../operations/futures'
import * as margin from '../../operations/margin'
import { anyPayload } from '../../operations/operationsOf'
import * as orders from '../../operations/orders'
import * as positions from '../../operations/positions'
import * as trades from '../../operations/trades'
import { CsrfContextId } from '../CsrfContextId'
import { resourceOf, row } from '../resourceOf'

const quotedChange = { csrf: CsrfContextId.Ptl, ...anyPayload }

export class Orders extends resourceOf('orders', orders, [
  'getClosedOrders',
  'getOpenOrders',
  'getOrderHistory',
  'readOrder',
]) {}

export class Positions extends resourceOf('positions', positions, ['getOpenPositions']) {}

export class Trades extends resourceOf('trades', trades, [
  'getBulkPtlQuoteLimits',
  'getPtlQuoteLimits',
  'getTrades',
  'getTradesBalance',
  'getTradesHistory',
  'getTradesVolume',
]) {}

export class Margin extends resourceOf('margin', margin, [
  'getSpotMarginPnL',
  'getSpotMarginTradingStats',
  'getSpotMarginWithdrawStats',
]) {}

export class Futures extends resourceOf('futures', futures) {}

export class Equities extends resourceOf('equities', {
  createEquitiesOrder: row('POST /equities/orders', { csrf: CsrfContextId.Equities, ...anyPayload }),
}) {}

export class Instant extends resourceOf(
  'instant',
  {
    instantMethods: row('GET /instant/pay'),
    instantPay: row('POST /instant/pay', quotedChange),
  },
  ['instantMethods'],
) {}

export class ConsumerScheduler extends resourceOf(
  'consumer-scheduler',
  {
    cancelScheduledAction: row('PUT /consumer-scheduler/scheduled-actions/{id}/cancel', quotedChange),
    createScheduledAction: row('POST /consumer-scheduler/scheduled-actions', quotedChange),
    getScheduledAction: row('GET /consumer-scheduler/scheduled-actions/{id}'),
    getScheduledActionHistory: row('GET /consumer-scheduler/scheduled-actions/{id}/history'),
    getScheduledActions: row('GET /consumer-scheduler/scheduled-actions'),
    getScheduledActionsHistory: row('GET /consumer-scheduler/scheduled-actions/history'),
    pauseScheduledAction: row('PUT /consumer-scheduler/scheduled-actions/{id}/pause', quotedChange),
    resumeScheduledAction: row('PUT /consumer-scheduler/scheduled-actions/{id}/resume', quotedChange),
    updateScheduledAction: row('PUT /consumer-scheduler/scheduled-actions/{id}', quotedChange),
  },
  ['getScheduledAction', 'getScheduledActionHistory', 'getScheduledActions', 'getScheduledActionsHistory'],
) {}
