// Part of the package's interface; the app's own screens send nothing through it.

import { runInSession } from '@veltra/framework/session'
import { encodeQuery, fillPath, type Query } from '../address'
import { failUnsent } from '../csrf'
import { Segmentation } from '../segmentation'
import { InternalApiConnection, type InternalApiRequestOptions } from './InternalApiConnection'
import {
  getFeatureOfTrigger,
  toAllHistoryQuery,
  toHistoryQuery,
  type AllHistoryQuery,
  type HistoryQuery,
  type ScheduledAction,
} from './scheduledActions'

const { Feature } = Segmentation
const ACTIONS = '/consumer-scheduler/scheduled-actions'

type CsrfAuth = string | null | undefined

/**
 * The exchange beside its operations and resources: for callers that need the headers and the address of a request,
 * and for staking and scheduled orders in the form in which they are kept.
 */
export class InternalApiService extends InternalApiConnection {
  getStakingAssets() {
    return this.fetch('/staking/assets?version=2', { feature: Feature.Staking })
  }

  getStakingBalances() {
    return this.fetch('/staking/balances?full_precision=true&version=2', { feature: Feature.Staking })
  }

  getStakingPendingDeposits() {
    return this.fetch('/staking/pending', { feature: Feature.Staking })
  }

  getStakingTransactions() {
    return this.fetch('/staking/transactions', { feature: Feature.Staking })
  }

  createScheduledAction(csrfAuth: CsrfAuth, action: ScheduledAction) {
    const feature = getFeatureOfTrigger(action.trigger?.type)
    return this.change(csrfAuth, ACTIONS, { method: 'POST', feature, body: action })
  }

  updateScheduledAction(csrfAuth: CsrfAuth, action: ScheduledAction & { id: string }, otp?: string) {
    const path = fillPath(`${ACTIONS}/{id}`, action)
    return this.change(csrfAuth, path, { method: 'PUT', feature: Feature.Instant, body: { ...action, otp } })
  }

  pauseScheduledAction(csrfAuth: CsrfAuth, id: string, triggerType?: string, otp?: string) {
    return this.setActionState('pause', csrfAuth, id, triggerType, otp)
  }

  resumeScheduledAction(csrfAuth: CsrfAuth, id: string, triggerType?: string, otp?: string) {
    return this.setActionState('resume', csrfAuth, id, triggerType, otp)
  }

  cancelScheduledAction(csrfAuth: CsrfAuth, id: string, triggerType?: string, otp?: string) {
    return this.setActionState('cancel', csrfAuth, id, triggerType, otp)
  }

  getScheduledActions(status?: string | readonly string[], after?: string | number) {
    return this.fetch(`${ACTIONS}?${encodeQuery({ status, after }, 'brackets')}`, {
      feature: Feature.ScheduledSimpleOrder,
      sendTransactionEvent: true,
    })
  }

  getScheduledActionHistory(id: string, query: HistoryQuery = {}) {
    const path = fillPath(`${ACTIONS}/{id}/history`, { id })
    return this.fetch(`${path}?${encodeQuery(toHistoryQuery(query))}`, {
      feature: Feature.ScheduledSimpleOrder,
    })
  }

  getScheduledActionsHistory(query: AllHistoryQuery = {}) {
    return this.fetch(`${ACTIONS}/history?${encodeQuery(toAllHistoryQuery(query), 'indexed')}`, {
      feature: Feature.ScheduledSimpleOrder,
    })
  }

  getInstantV2Methods(query: Query = {}) {
    return this.fetch(`/instant/pay?${encodeQuery(query)}`)
  }

  private setActionState(
    state: 'pause' | 'resume' | 'cancel',
    csrfAuth: CsrfAuth,
    id: string,
    triggerType: string | undefined,
    otp: string | undefined,
  ) {
    return this.change(csrfAuth, fillPath(`${ACTIONS}/{id}/${state}`, { id }), {
      method: 'PUT',
      feature: getFeatureOfTrigger(triggerType),
      body: { otp },
    })
  }

  private change(csrfAuth: CsrfAuth, path: string, options: InternalApiRequestOptions) {
    return runInSession(async checkSession => {
      const tokenOptions = { csrfAuth, referer: '/u/instant', feature: Feature.Instant }
      const csrfToken = await this.fetchCsrfToken('ptl', tokenOptions).catch(failUnsent)
      checkSession()
      if (!csrfToken) return failUnsent(new Error('No CSRF token'))
      return this.fetch(path, { ...options, csrfToken })
    })
  }
}
