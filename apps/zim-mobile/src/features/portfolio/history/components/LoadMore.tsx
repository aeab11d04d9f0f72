import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { Container } from '@veltra/design/container'
import { Text } from '@veltra/design/text'
import type { HistoryTab } from '../historyTab'

type LoadMoreProps = Pick<HistoryTab, 'isLoadingMore' | 'hasMoreFailed' | 'loadMore'> &
  Partial<Pick<HistoryTab, 'isRefreshing'>>

/** Ends the surface of a list that goes on. */
export const LoadMore = ({ isLoadingMore, hasMoreFailed, loadMore, isRefreshing }: LoadMoreProps) => {
  const { t } = useTranslation()
  // What has failed before may have been another list, or an earlier visit.
  const [isAskedFor, setIsAskedFor] = useState(false)
  if (isAskedFor && isRefreshing) setIsAskedFor(false)
  return (
    <Container.Bottom paddingSize="md" spacingHorizontal={3} spacingBottom={3}>
      {isAskedFor && hasMoreFailed && !isLoadingMore && (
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
        onPress={() => {
          setIsAskedFor(true)
          loadMore()
        }}
      />
    </Container.Bottom>
  )
}
