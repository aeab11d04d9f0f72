import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { useToday } from '@veltra/app-shared/formatting/today'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Notification, type NotificationProps } from '@veltra/design/notification'
import { dismissContentCard } from '@veltra/notifications/contentCards/actions'
import { openNoticeLink } from '@veltra/notifications/push/openNoticeLink'
import { customerMessaging, type ContentCard as Card } from '@veltra/platform/customerMessaging'
import { Pressable } from '@veltra/platform/Pressable'
import { getCardLook, getFormattedCreatedAt } from './cardLook'

/** One of the exchange's messages to the user. */
export const ContentCard = memo(({ card, ...props }: NotificationProps & { card: Card }) => {
  const { i18n } = useTranslation()
  const dispatch = useDispatch()
  const today = useToday()
  const { id, title, cardDescription, created, dismissible, url } = card

  const press = () => {
    customerMessaging.logContentCardClicked(id)
    trackEvent('Open Notification', { title })
    if (url) void openNoticeLink(url)
  }
  const notification = (
    <Notification
      {...props}
      {...getCardLook(card)}
      title={title}
      text={cardDescription}
      addon={getFormattedCreatedAt(created, today, i18n)}
      onPress={url ? press : undefined}
      onDismiss={dismissible ? () => dispatch(dismissContentCard(id)) : undefined}
    />
  )
  if (url) return notification
  // What leads nowhere is no button, but the exchange learns what interests its users.
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={press}>
      {notification}
    </Pressable>
  )
})
