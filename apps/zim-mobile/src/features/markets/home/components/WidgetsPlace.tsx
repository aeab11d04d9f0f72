import { useTranslation } from 'react-i18next'
import { useWindowDimensions } from 'react-native'
import { useSelector } from 'react-redux'
import { hasFundingWidgetSelector } from '@veltra/app-shared/flags/featureSelectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { ButtonRow } from '@veltra/design/button-group'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

export const FundingPlace = () => (
  <ButtonRow spacingHorizontal={5} spacingTop={2} spacingBottom={3}>
    {[0, 1].map(place => (
      <SkeletonLoader.Button key={place} size="lg" />
    ))}
  </ButtonRow>
)

const ValuePlace = () => {
  const { t } = useTranslation()
  const { width } = useWindowDimensions()
  return (
    <Layout align="start" gap={1} spacingHorizontal={5} spacingVertical={4}>
      <Text type="label3" tone="neutral">
        {t('Portfolio.portfolioValue')}
      </Text>
      <SkeletonLoader.Text type="heading2" width={width / 3} />
      <SkeletonLoader.Text type="label1" width={width / 6} />
    </Layout>
  )
}

/** Keeps the room of the widgets until their code is there, so that no market moves away under a finger. */
export const WidgetsPlace = () => {
  const hasFunding = useSelector(hasFundingWidgetSelector)
  if (!useSelector(isAuthenticatedSelector)) return null
  return (
    <>
      <ValuePlace />
      {hasFunding && <FundingPlace />}
    </>
  )
}
