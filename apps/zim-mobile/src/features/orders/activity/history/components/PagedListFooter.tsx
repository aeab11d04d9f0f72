import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { AlltemsLoaded } from '@veltra/orders/lists/placeholders'

interface PagedListFooterProps {
  /** All fits into one page, which needs no end. */
  isShort: boolean
  hasMore: boolean
  isLoadingMore: boolean
}

/** Tells whether a list goes on. */
export const PagedListFooter = ({ isShort, hasMore, isLoadingMore }: PagedListFooterProps) => (
  <Layout align="center" spacingTop={5} spacingBottom={8}>
    {!isShort && !hasMore && <AlltemsLoaded />}
    {!isShort && hasMore && isLoadingMore && <LoadingSpinner />}
  </Layout>
)
