import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { EmptyState } from '@veltra/common-components/empty-states'
import { LoadNotice } from '@veltra/common-components/list-state'
import { Button } from '@veltra/design/button'
import { CheckCircle } from '@veltra/design/icons/CheckCircle'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { loadContentCards, markContentCardAsViewed } from '@veltra/notifications/contentCards/actions'
import {
  contentCardsPreviewSelector,
  hasMoreContentCardsSelector,
  isContentCardsLoadingInitiallySelector,
  unreadContentCardsCountSelector,
} from '@veltra/notifications/contentCards/selectors'
import type { ContentCard as Card } from '@veltra/platform/customerMessaging'
import { ContentCard } from './ContentCard'

const MoreUpdatesButton = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const count = useSelector(unreadContentCardsCountSelector)
  return (
    <Button
      tone="neutral"
      emphasis="medium"
      size="sm"
      text={t('notificationCenter.notificationsTab.moreUpdatesButton', { count })}
      onPress={() => {
        trackEvent('Notification Center - More Updates')
        navigate(Routes.NotificationCenterUpdates)
      }}
    />
  )
}

const UpdatesEmptyState = () => {
  const { t } = useTranslation()
  return (
    <EmptyState
      icon={CheckCircle}
      copy={t('notificationCenter.notificationsTab.updates.emptyState.message')}
      spacingVertical={6}
    />
  )
}

const UpdatesErrorState = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  return (
    <LoadNotice
      texts={[t('notificationCenter.notificationsTab.updates.errorState.message')]}
      onRetry={() => dispatch(loadContentCards())}
    />
  )
}

/** Stands where it is seen at once, and counts as read. */
const LatestCard = ({ card }: { card: Card }) => {
  const dispatch = useDispatch()
  const { id } = card
  useEffect(() => {
    dispatch(markContentCardAsViewed(id))
  }, [dispatch, id])
  return <ContentCard card={card} />
}

/** The latest of the exchange's messages, and the way to the others. */
export const Updates = () => {
  const { t } = useTranslation()
  const cards = useSelector(contentCardsPreviewSelector)
  const hasMore = useSelector(hasMoreContentCardsSelector)
  const isMissing = useSelector(isContentCardsLoadingInitiallySelector)

  const drawCards = () => {
    if (isMissing) return <UpdatesErrorState />
    if (cards.length === 0) return <UpdatesEmptyState />
    return (
      <Layout gap={3}>
        {cards.map(card => (
          <LatestCard key={card.id} card={card} />
        ))}
        {hasMore && <MoreUpdatesButton />}
      </Layout>
    )
  }
  return (
    <Layout>
      <Text type="label2" tone="neutral" accessibilityRole="header" spacingBottom={4}>
        {t('notificationCenter.notificationsTab.updatesLabel')}
      </Text>
      {drawCards()}
    </Layout>
  )
}
