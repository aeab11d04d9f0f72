import { useRef } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { filter, race, take, timer, type Subscription } from 'rxjs'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { watchSession } from '@veltra/framework/session'
import {
  updateNotificationPreferences,
  type NotificationScope,
} from '@veltra/notifications/preferences/actions'
import {
  isNotificationPreferenceScopeEnabled,
  isSavingNotificationPreferencesSelector,
} from '@veltra/notifications/preferences/selectors'
import { appState$ } from '@veltra/platform/appState'
import { useChosenValue } from './useChosenValue'

const SEND_AFTER_MS = 1000
const appLeft$ = appState$.pipe(filter(state => state !== 'active'))

/** Whether the user hears of one kind of event. Somebody who tries the switch out sends only the last value. */
export const useNotificationPreference = (scope: NotificationScope) => {
  const dispatch = useDispatch()
  const stored = useParameterizedSelector(isNotificationPreferenceScopeEnabled, { scope })
  const [isOn, setChoice] = useChosenValue(stored, useSelector(isSavingNotificationPreferencesSelector))
  const sending = useRef<Subscription>(undefined)

  const choose = (value: boolean) => {
    const isOver = watchSession()
    setChoice({ value, isSent: false })
    sending.current?.unsubscribe()
    // Goes on when the screen closes, but a page that is left may have no second any more.
    sending.current = race(timer(SEND_AFTER_MS), appLeft$)
      .pipe(take(1))
      .subscribe(() => {
        if (!isOver()) dispatch(updateNotificationPreferences(scope, value, 'zim'))
        setChoice({ value, isSent: true })
      })
  }
  return { isOn, choose }
}
