import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import type { MarketAlertTriggerLog } from '@veltra/api/operations/alertRecords'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { Action } from '@veltra/framework/createAction'
import {
  requestNotificationsPermission,
  setNotificationsPermission,
  setNotificationsSystemPermissionStatus,
  type NotificationPermission,
} from '@veltra/notifications/permission/actions'
import {
  setNotificationPreferences,
  updateNotificationPreferences,
} from '@veltra/notifications/preferences/actions'
import * as actions from '@veltra/notifications/priceAlerts/actions'
import { createPriceAlert } from '@veltra/notifications/priceAlerts/formActions'
import { renderScreen } from '../../../testing'
import { DisabledPermissionsBanner } from './components/DisabledPermissionsBanner'
import { PriceAlertsNavigator } from './screens/PriceAlertsNavigator'

const SHIBA: MarketAlertTriggerLog = {
  condition: {
    type: 'comparison',
    predicate: 'le',
    left: { type: 'trading_pair_price', pair_name: 'SHIB/USD', is_futures: false },
    right: { type: 'threshold', value: 9.5e-7 },
  },
  triggered_at: 1_700_000_000,
}

const open = (tab: 'active' | 'history', ...before: Action[]) => {
  const app = renderScreen({ screen: PriceAlertsNavigator, params: { isModal: true, tab } }, ...before)
  return { ...app, send: (...sent: Action[]) => act(() => sent.forEach(app.store.dispatch)) }
}

it('never takes alerts that could not be loaded for none, and keeps those that are there', () => {
  const { dispatched, send } = open('active')
  send(actions.errorFetchActiveAlerts({ message: 'Failed to fetch' }))
  expect(screen.queryByText('No active alerts')).toBeNull()
  dispatched.length = 0
  fireEvent.click(screen.getByText('Try again'))
  expect(dispatched).toEqual([actions.loadActivePriceAlerts()])

  send(actions.errorFetchActiveAlerts(), actions.storeActivePriceAlerts([]))
  expect(screen.getByText('No active alerts')).toBeTruthy()
  const alert = { ...SHIBA, id: 1, handlers: [{ type: 'notification' }] as [{ type: 'notification' }] }
  send(actions.storeActivePriceAlerts([alert]), actions.errorFetchActiveAlerts({}))
  expect(screen.getByText('SHIB')).toBeTruthy()

  // The exchange may know conditions that have no words here yet.
  const odd = { ...alert, condition: { ...alert.condition, predicate: 'new_kind' as 'gt' } }
  send(actions.storeActivePriceAlerts([odd]))
  expect(screen.getByText('0.00000095').parentElement?.textContent).toBe('0.00000095 USD')
})

it('sets an alert again at the very price at which it went off', async () => {
  const show = vi.spyOn(ToastService, 'show')
  const { dispatched } = open('history', actions.storeHistoryPriceAlerts([SHIBA]))
  expect(screen.getByText('0.00000095')).toBeTruthy()
  fireEvent.click(screen.getByTestId('moreOptions'))
  fireEvent.click(await screen.findByText('Reactivate'))
  const [sent] = dispatched.filter(({ type }) => type === createPriceAlert.type) as ReturnType<
    typeof createPriceAlert
  >[]
  expect(sent?.payload).toMatchObject({ pairName: 'SHIB/USD', predicate: 'le', price: '0.00000095' })
  for (const [code, title] of [
    ['', 'That didn’t work. Try again in a moment.'],
    ['Invalid permissions', 'This isn’t available where you live.'],
    ['API_ERROR.ACCOUNT.INVALID_PERMISSIONS', 'This isn’t available where you live.'],
  ] as const) {
    sent?.payload.onError?.(code)
    expect(show).toHaveBeenLastCalledWith(expect.objectContaining({ title }))
  }
})

it.each<[NotificationPermission, NotificationPermission, boolean, string[]]>([
  ['BLOCKED', 'ALLOWED', true, []],
  ['NOT_SET', 'NOT_SET', true, ['ask', 'global']],
  ['ALLOWED', 'BLOCKED', false, ['ask', 'price-alerts', 'global']],
  ['ALLOWED', 'ALLOWED', false, ['price-alerts', 'global']],
])('with %s by the system, %s in the app and alerts on: %s, turns on %j', (system, app, enabled, steps) => {
  const { dispatched } = renderScreen(
    DisabledPermissionsBanner,
    setNotificationsSystemPermissionStatus(system),
    setNotificationsPermission(app),
    setNotificationPreferences([{ scope: 'price-alerts', enabled, channel: 'mobile', product: 'zim' }]),
  )
  fireEvent.click(screen.getByText('Turn on'))
  const names = dispatched.flatMap(action => {
    if (action.type === requestNotificationsPermission.type) return 'ask'
    if (action.type !== updateNotificationPreferences.type) return []
    return (action as ReturnType<typeof updateNotificationPreferences>).payload.scope
  })
  expect(names).toEqual(steps)
})
