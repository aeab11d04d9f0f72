import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { useDefaultSpacingBottom } from '@veltra/common-components/hooks/useDefaultSpacingBottom'
import { Screen } from '@veltra/design/screen'
import { spacing } from '@veltra/design/tokens/metrics'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { notDismissedContentCards } from '@veltra/notifications/contentCards/selectors'
import type { ContentCard as Card } from '@veltra/platform/customerMessaging'
import { ContentCard } from '../cards/ContentCard'

const renderCard = ({ item }: { item: Card }) => <ContentCard card={item} spacingHorizontal={5} />

/** All of the exchange's messages to the user. */
export const NotificationCenterUpdates = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  return (
    <Screen
      scrollable
      header={<Screen.NavBar title={t('notificationCenter.updates.title')} onBack={goBack} />}
    >
      <Screen.FlatList
        data={useSelector(notDismissedContentCards)}
        keyExtractor={({ id }) => id}
        renderItem={renderCard}
        contentContainerStyle={{ gap: spacing[3], paddingBottom: useDefaultSpacingBottom() }}
      />
    </Screen>
  )
}
