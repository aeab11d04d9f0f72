import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Text } from '@veltra/design/text'
import { AlltemsLoaded } from '@veltra/orders/lists/placeholders'

interface PagedListFooterProps {
  /** All fits into one page, which needs no end. */
  isShort: boolean
  hasMore: boolean
  isLoadingMore: boolean
  /** Loads the next page again that could not be loaded. */
  retry?: () => void
}

const FailedPage = ({ retry }: { retry: () => void }) => {
  const { t } = useTranslation()
  return (
    <Layout role="alert" align="center" gap={4}>
      <Text tone="neutral">{t('Components.listState.failed')}</Text>
      <Button emphasis="medium" size="md" text={t('Components.listState.retry')} onPress={retry} />
    </Layout>
  )
}

const getContent = ({ isShort, hasMore, isLoadingMore, retry }: PagedListFooterProps) => {
  if (isShort) return null
  if (!hasMore) return <AlltemsLoaded />
  if (isLoadingMore) return <LoadingSpinner />
  return retry && <FailedPage retry={retry} />
}

/** Tells whether a list goes on. */
export const PagedListFooter = (props: PagedListFooterProps) => (
  <Layout align="center" spacingTop={5} spacingBottom={8}>
    {getContent(props)}
  </Layout>
)
