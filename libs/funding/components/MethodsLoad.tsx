import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Text } from '@veltra/design/text'
import { sdkPrivateStore$ } from '../sdk/stores'
import { useSyncBehaviorSubject } from '../sdk/useSyncBehaviorSubject'

/** Stands in place of the methods of the chosen asset: they are on their way, or have failed to come. */
export const MethodsLoad = () => {
  const { t } = useTranslation()
  const hasFailed = useSyncBehaviorSubject(sdkPrivateStore$, it => it.sdkQueries.methods.isError)
  if (!hasFailed) {
    return (
      <Layout align="center" spacingVertical={7}>
        <LoadingSpinner />
      </Layout>
    )
  }
  return (
    <Layout role="alert" align="center" gap={5} spacingVertical={7}>
      <Text tone="neutral" textAlign="center">
        {t('Components.listState.failed')}
      </Text>
      <Button
        emphasis="medium"
        size="md"
        text={t('Components.listState.retry')}
        onPress={() => void sdkPrivateStore$.value.sdkQueries.methods.refetch()}
      />
    </Layout>
  )
}
