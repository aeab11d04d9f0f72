/*
 * Joins the effects for alert lists, for submitting alerts and for volatility subscriptions into
 * one array, bound to the API here or to a client handed in.
 */
import type { SchedulerLike } from 'rxjs'
import * as markets from '@veltra/api/operations/markets'
import { updateVolatilityAlertsSubscription } from '@veltra/api/operations/notifications'
import type { Effect } from '@veltra/framework/effects'
import { createListEffects, type ListsClient } from './lists.effects'
import { createSentAlerts } from './sentAlerts'
import { createSubmissionEffects, type SubmissionClient } from './submission.effects'
import { createVolatilityEffects, type VolatilityClient } from './volatility.effects'

type Client = ListsClient & SubmissionClient & VolatilityClient

export const createPriceAlertsEffects = (client: Client, scheduler?: SchedulerLike): readonly Effect[] => {
  // One record for lists and submissions: with two, a list couldn't be corrected by what was just
  // sent. A given scheduler also sets its time, so both follow one clock.
  const sent = createSentAlerts(scheduler && (() => scheduler.now()))
  return [
    ...createListEffects(client, sent, scheduler),
    ...createSubmissionEffects(client, sent, scheduler),
    ...createVolatilityEffects(client, scheduler),
  ]
}

export const priceAlertsEffects = createPriceAlertsEffects({ ...markets, updateVolatilityAlertsSubscription })
