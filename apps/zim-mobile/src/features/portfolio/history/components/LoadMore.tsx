import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { Button } from '@veltra/design/button'
import { Container } from '@veltra/design/container'
import { Text } from '@veltra/design/text'
import type { Action } from '@veltra/framework/createAction'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'

interface LoadMoreProps {
  /** Loads the next page. */
  load: Action
  /** The first page is still to come. */
  isWaiting?: boolean
}

/** Ends the surface of a list that goes on. */
export const LoadMore = ({ load, isWaiting = false }: LoadMoreProps) => {
  const { t } = useTranslation()
  const { dispatch } = useStore<RootState, Action>()
  const { running, hasFailed } = useSelector((state: RootState) => getLoading(state, load.type))
  const isLoading = isWaiting || running > 0
  return (
    <Container.Bottom paddingSize="md" spacingHorizontal={3} spacingBottom={3}>
      {hasFailed && !isLoading && (
        <Text type="body2" tone="neutral" textAlign="center" spacingBottom={3}>
          {t('Components.listState.failed')}
        </Text>
      )}
      <Button
        emphasis="medium"
        tone="neutral"
        size="md"
        text={t('Shared.load-more')}
        loading={isLoading}
        onPress={() => dispatch(load)}
      />
    </Container.Bottom>
  )
}
