import { useRef } from 'react'
import { useDispatch, useSelector } from 'react-redux'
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
import { useChosenValue } from './useChosenValue'

const SEND_AFTER_MS = 1000

/** Whether the user hears of one kind of event. Somebody who tries the switch out sends only the last value. */
export const useNotificationPreference = (scope: NotificationScope) => {
  const dispatch = useDispatch()
  const stored = useParameterizedSelector(isNotificationPreferenceScopeEnabled, { scope })
  const [isOn, setChoice] = useChosenValue(stored, useSelector(isSavingNotificationPreferencesSelector))
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  const choose = (value: boolean) => {
    const isOver = watchSession()
    setChoice({ value, isSent: false })
    clearTimeout(timer.current)
    // Goes on when the screen closes.
    timer.current = setTimeout(() => {
      if (!isOver()) dispatch(updateNotificationPreferences(scope, value, 'zim'))
      setChoice({ value, isSent: true })
    }, SEND_AFTER_MS)
  }
  return { isOn, choose }
}
