import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { EmptyState, ErrorState } from '@veltra/common-components/empty-states'
import { LoadNotice } from '@veltra/common-components/list-state'
import { Button } from '@veltra/design/button'
import { Container } from '@veltra/design/container'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { fetchLedgerEntries } from '@veltra/portfolio/ledger/actions'

const hasFailedSelector = (state: RootState) => getLoading(state, fetchLedgerEntries).hasFailed

interface ActivitySectionFooterProps {
  isEmpty: boolean
  hasMore: boolean
  onRetry: () => void
  onShowMore: () => void
}

/** Leads to what the section leaves out, or says why it shows nothing. */
export const ActivitySectionFooter = ({
  isEmpty,
  hasMore,
  onRetry,
  onShowMore,
}: ActivitySectionFooterProps) => {
  const { t } = useTranslation()
  const hasFailed = useSelector(hasFailedSelector)
  const place = { containerType: 'Bottom', spacingHorizontal: 3 } as const
  if (isEmpty && hasFailed) {
    return (
      <ErrorState.Container
        {...place}
        copy={t('Components.listState.failed')}
        buttonCopy={t('Components.listState.retry')}
        onPress={onRetry}
      />
    )
  }
  if (isEmpty) return <EmptyState.Container {...place} copy={t('Portfolio.noActivity')} />
  return (
    <>
      {hasMore && (
        <Container.Bottom paddingSize="md" spacingHorizontal={3}>
          <Button
            emphasis="medium"
            tone="neutral"
            size="md"
            text={t('Portfolio.showMore')}
            onPress={onShowMore}
          />
        </Container.Bottom>
      )}
      {hasFailed && <LoadNotice onRetry={onRetry} spacingHorizontal={5} spacingTop={3} />}
    </>
  )
}
