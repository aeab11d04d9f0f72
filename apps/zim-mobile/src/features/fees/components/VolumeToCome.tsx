import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'

/** Stands in for the volume while it loads, and says so when it could not be loaded. */
export const VolumeToCome = ({ load }: { load: { type: string } }) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const hasFailed = useSelector((state: RootState) => getLoading(state, load.type).hasFailed)
  return (
    <Layout spacingHorizontal={3} align="start">
      <Text type="label1" tone="neutral">
        {t(`Account.feeDetails.${hasFailed ? 'volumeFailed' : 'volumeTitle'}`)}
      </Text>
      {hasFailed ? (
        <Button
          size="sm"
          emphasis="medium"
          spacingTop={3}
          text={t('Components.listState.retry')}
          onPress={() => dispatch(load)}
        />
      ) : (
        <SkeletonLoader.Text type="heading2" width={180} />
      )}
    </Layout>
  )
}
