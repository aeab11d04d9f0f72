import { useTranslation } from 'react-i18next'
import type { ViewToken } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { useDefaultSpacingBottom } from '@veltra/common-components/hooks/useDefaultSpacingBottom'
import { useConstCallback } from '@veltra/design/hooks'
import { Screen } from '@veltra/design/screen'
import { spacing } from '@veltra/design/tokens/metrics'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { markContentCardAsViewed } from '@veltra/notifications/contentCards/actions'
import { notDismissedContentCards } from '@veltra/notifications/contentCards/selectors'
import type { ContentCard as Card } from '@veltra/platform/customerMessaging'
import { ContentCard } from '../cards/ContentCard'

const renderCard = ({ item }: { item: Card }) => <ContentCard card={item} spacingHorizontal={5} />

/** All of the exchange's messages to the user. Each counts as read once it is seen. */
export const NotificationCenterUpdates = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const dispatch = useDispatch()
  const markSeen = useConstCallback(({ changed }: { changed: ViewToken<Card>[] }) => {
    for (const { item, isViewable } of changed) if (isViewable) dispatch(markContentCardAsViewed(item.id))
  })
  return (
    <Screen
      scrollable
      header={<Screen.NavBar title={t('notificationCenter.updates.title')} onBack={goBack} />}
    >
      <Screen.FlatList
        data={useSelector(notDismissedContentCards)}
        keyExtractor={({ id }) => id}
        renderItem={renderCard}
        onViewableItemsChanged={markSeen}
        contentContainerStyle={{ gap: spacing[3], paddingBottom: useDefaultSpacingBottom() }}
      />
    </Screen>
  )
}
