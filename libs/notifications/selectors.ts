import type { MarketAlertTrigger } from '@veltra/api/operations/alertRecords'
import type { ParameterizedSelector, Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'

const NO_ALERTS: readonly MarketAlertTrigger[] = []

/** Whether it is time to ask for the permission to send notifications. */
export const shouldAskForNotificationPermissionSelector: Selector<boolean> = toCome(
  'When to ask for the permission to notify',
  () => false,
)

/** The user's alerts for the price of one market that haven't gone off. */
export const priceAlertsActiveByPairSelector: ParameterizedSelector<
  { base: string; quote: string; instrument?: string },
  readonly MarketAlertTrigger[]
> = toCome('Price alerts of a market', () => NO_ALERTS)
