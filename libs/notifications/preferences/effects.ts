/*
 * Keeps the user's notification preferences the same in the store and at the exchange. Permission
 * changes and switches left on the device become update actions, which pass through one queue. A
 * saved or failed update ends in a new load, and the load fills the store. Loads and updates share
 * a record of the preferences sent, so a fresh choice survives an answer that is still old.
 * Requests start for a signed-in user and are cancelled by a sign-out.
 */
import { keyBy } from 'es-toolkit/array'
import { isEqual } from 'es-toolkit/predicate'
import { distinctUntilChanged, filter, from, map, switchMap, type SchedulerLike } from 'rxjs'
import { getApiErrorCode } from '@veltra/api/errorCodes'
import {
  getUserNotificationPreferences,
  registerDeviceToken,
  updateUserNotificationPreference,
  type NotificationPreference,
} from '@veltra/api/operations/notifications'
import { saveSetting } from '@veltra/api/saveSetting'
import { createSentSettings } from '@veltra/api/sentSettings'
import { recordError } from '@veltra/app-shared/recordError'
import {
  STORAGE_KEY_NOTIFICATION_TYPE_ORDER_ACTIVE,
  STORAGE_KEY_NOTIFICATION_TYPE_ORDER_FILLED,
} from '@veltra/app-shared/storageKeys'
import { filterSignOutAction, isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import type { RootState } from '@veltra/framework/state'
import { syncStorageService } from '@veltra/framework/storage'
import { customerMessaging } from '@veltra/platform/customerMessaging'
import { preferenceNotSaved } from '@veltra/user-account/actions'
import {
  blockNotifications,
  resetNotificationsStatus,
  setNotificationsPermission,
} from '../permission/actions'
import { notificationSystemStatusSelector } from '../permission/selectors'
import { signedInUserSelector } from '../push/signedInUser'
import * as actions from './actions'

/**
 * Gathered in one object so that the effects can be created with another client, as the tests do.
 */
const requests = { getUserNotificationPreferences, registerDeviceToken, updateUserNotificationPreference }

/**
 * An action that arrives while nobody is signed in is dropped, not kept for later.
 */
const OF_THE_USER = {
  filter: (_action: Action, state: RootState) => isAuthenticatedSelector(state),
  cancelStream: filterSignOutAction,
  timeout: 20_000,
}

/** Without them every switch reads on, and without a token no notice arrives. */
const UNTIL_DONE = {
  ...OF_THE_USER,
  retries: Infinity,
  retryDelay: createExponentialBackoffRetryTimer({ base: 2, startingDelay: 5000, maxDelay: 60_000 }),
}

/** Switches that older versions kept on the device, and what the customer messages know of them. */
const OLDER_SETTINGS = [
  {
    scope: 'order-filled',
    key: STORAGE_KEY_NOTIFICATION_TYPE_ORDER_FILLED,
    attribute: 'zim_mobile_order_filled',
  },
  {
    scope: 'triggered-orders',
    key: STORAGE_KEY_NOTIFICATION_TYPE_ORDER_ACTIVE,
    attribute: 'zim_mobile_order_active',
  },
] as const

/**
 * Called after a successful save. Deleting the key earlier would lose the old choice if the
 * request failed, since the migration reads it from there. Scopes outside OLDER_SETTINGS, such as
 * "global", change nothing here.
 */
const passOn = (scope: actions.NotificationScope, enabled: boolean) => {
  const setting = OLDER_SETTINGS.find(it => it.scope === scope)
  if (!setting) return
  syncStorageService.delete(setting.key)
  customerMessaging.setCustomUserAttribute(setting.attribute, enabled)
  customerMessaging.requestImmediateDataFlush()
}

type Change = ReturnType<typeof actions.updateNotificationPreferences>['payload']

/**
 * The same four fields serve as the request's payload, as the record of what was sent and as the
 * pattern that a stored preference is compared with.
 */
const toPreference = ({ scope, enabled, product }: Change) =>
  ({ scope, enabled, product, channel: 'mobile' }) as const

/** A block in the system's settings is passed on at each return to the app, where the user has changed nothing. */
const isRepeated = ({ scope, enabled }: Change, state: RootState) =>
  scope === 'global' && !enabled && notificationSystemStatusSelector(state) !== 'ALLOWED'

/**
 * The channel is part of the key because one scope can have a preference for each channel: "mail
 * zim price-alerts" and "mobile zim price-alerts" are two entries.
 */
const nameOf = ({ channel, product, scope }: NotificationPreference) => `${channel} ${product} ${scope}`

/** Loads and changes what the exchange notifies the user of. */
export const createPreferencesEffects = (
  client: typeof requests,
  scheduler?: SchedulerLike,
): readonly Effect[] => {
  // Lives as long as this set of effects, and takes its time from the scheduler if one is given.
  const sent = createSentSettings<Readonly<Record<string, NotificationPreference>>>(
    scheduler && (() => scheduler.now()),
    'sentNotificationPreferences',
  )
  const read = (signal: AbortSignal) =>
    client.getUserNotificationPreferences({
      query: { channel: 'mobile', product: 'zim' },
      options: { signal },
    })

  const load$ = createLoadingStateEpic(
    actions.loadNotificationPreferences,
    async (_action, _state, signal) => {
      // Has to come before the request, so that the correction knows when the read began. The
      // answer is turned into a record by name for it and back into a list afterwards.
      const correct = sent.beginRead()
      const { result = [] } = (await read(signal)).data
      return Object.values(correct(keyBy(result, nameOf)))
    },
    preferences => actions.setNotificationPreferences(preferences),
    { ...UNTIL_DONE, scheduler },
  )

  const update$ = createLoadingStateEpic(
    actions.updateNotificationPreferences,
    ({ payload }, _state, signal) => {
      const preference = toPreference(payload)
      return saveSetting({
        // The page may be on its way out.
        send: () =>
          client.updateUserNotificationPreference({ payload: preference, options: { keepalive: true } }),
        // True if some stored preference already holds all the fields of the wanted one. Laying
        // the wanted fields over it then changes nothing, and further fields that the exchange
        // adds don't matter. With "enabled" stored as false and wanted as true, the two differ.
        isSaved: async () => {
          const { result = [] } = (await read(signal)).data
          return result.some(stored => isEqual({ ...stored, ...preference }, stored))
        },
        scheduler,
      })
    },
    (_answer, { payload }) => {
      const preference = toPreference(payload)
      // Recorded before the load is dispatched, so that an answer with the old value can be
      // corrected.
      sent.keep({ [nameOf(preference)]: preference })
      passOn(payload.scope, payload.enabled)
      return actions.loadNotificationPreferences()
    },
    // Two changes of one switch have to arrive in their order.
    {
      ...OF_THE_USER,
      whileRunning: 'queue',
      // The new load brings the switch back to what the exchange holds. An older setting keeps its
      // key on the device here, so a later sign-in sends it again.
      onCatchError: (error, { payload }, state) => {
        recordError(error)
        return [
          ...(isRepeated(payload, state) ? [] : [preferenceNotSaved(getApiErrorCode(error))]),
          actions.loadNotificationPreferences(),
        ]
      },
      scheduler,
    },
  )

  // Goes through the queue of update$, so a block that follows a grant can't overtake it.
  const onBlockNotifications$: Effect = action$ =>
    action$.pipe(
      ofType(blockNotifications),
      map(() => actions.updateNotificationPreferences('global', false, 'zim')),
    )

  // The permission effects answer the same action with NOT_SET, which the filter for ALLOWED
  // further down lets drop.
  const onResetNotifications$: Effect = action$ =>
    action$.pipe(
      ofType(resetNotificationsStatus),
      map(() => actions.updateNotificationPreferences('global', false, 'zim')),
    )

  // Stores nothing, and keeps trying until the token is accepted, the user signs out or the stream
  // ends.
  const register$ = createLoadingStateEpic(
    actions.registerDeviceToken,
    ({ payload }, _state, signal) =>
      client.registerDeviceToken({ payload: { ...payload, product: 'zim' }, options: { signal } }),
    () => undefined,
    { ...UNTIL_DONE, scheduler },
  )

  const onNotificationsAllowed$: Effect = action$ =>
    action$.pipe(
      ofType(setNotificationsPermission),
      filter(({ payload }) => payload.pref === 'ALLOWED'),
      map(() => actions.updateNotificationPreferences('global', true, 'zim')),
    )

  // The order of the filters matters. Undefined is dropped before the comparison, so it can't make
  // the same user look new. Other empty values are dropped after it, so a user who returns after
  // one is taken as new and the migration runs again.
  const onMigrateOrderFilledSettings$: Effect = (_action$, state$) =>
    state$.pipe(
      map(signedInUserSelector),
      filter(user => user !== undefined),
      distinctUntilChanged(),
      filter(Boolean),
      switchMap(() =>
        from(
          OLDER_SETTINGS.flatMap(({ key, scope }) => {
            // False is a stored choice and is sent; undefined means that there is nothing to move.
            // Each switch that was moved loses its key in passOn, so the next sign-in skips it.
            const enabled = syncStorageService.getBoolean(key)
            return enabled === undefined ? [] : actions.updateNotificationPreferences(scope, enabled, 'zim')
          }),
        ),
      ),
    )

  return [
    load$,
    update$,
    onBlockNotifications$,
    onResetNotifications$,
    register$,
    onNotificationsAllowed$,
    onMigrateOrderFilledSettings$,
  ]
}

export const preferencesEffects = createPreferencesEffects(requests)
