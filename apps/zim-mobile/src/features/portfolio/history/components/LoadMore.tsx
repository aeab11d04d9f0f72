import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { Container } from '@veltra/design/container'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { HistoryTab } from '../historyTab'

/** Closes the list, or lets it go on. */
export const LoadMore = ({ canLoadMore, isLoadingMore, hasMoreFailed, loadMore }: HistoryTab) => {
  const { t } = useTranslation()
  if (!canLoadMore) return <Layout spacingBottom={3} />
  return (
    <Container.Bottom paddingSize="md" spacingHorizontal={3} spacingBottom={3}>
      {hasMoreFailed && !isLoadingMore && (
        <Text type="body2" tone="neutral" textAlign="center" spacingBottom={3}>
          {t('Components.listState.failed')}
        </Text>
      )}
      <Button
        emphasis="medium"
        tone="neutral"
        size="md"
        text={t('Shared.load-more')}
        loading={isLoadingMore}
        onPress={loadMore}
      />
    </Container.Bottom>
  )
}
