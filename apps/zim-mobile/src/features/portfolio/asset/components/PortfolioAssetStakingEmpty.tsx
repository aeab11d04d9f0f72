import { useTranslation } from 'react-i18next'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { Container } from '@veltra/design/container'
import { Text } from '@veltra/design/text'
import { mergedAllocatableEarnStrategyForAssetSelector } from '@veltra/earn/strategies'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { StakeButton } from './StakeButton'

interface PortfolioAssetStakingEmptyProps {
  assetId: string
  strategy: EarnStrategy
  hasMultipleTerms: boolean
}

/** Invites to earn with the asset. */
export const PortfolioAssetStakingEmpty = (props: PortfolioAssetStakingEmptyProps) => {
  const { t } = useTranslation()
  const percentage = useParameterizedSelector(mergedAllocatableEarnStrategyForAssetSelector, {
    assetName: props.assetId,
  })?.formattedCombinedAPR
  return (
    <>
      <Container.Mid paddingSize="md" spacingHorizontal={3}>
        {percentage && (
          <Text type="heading4" tone="positive" spacingBottom={3}>
            {t('Staking.percentageReward', { percentage })}
          </Text>
        )}
      </Container.Mid>
      <StakeButton {...props} tone="primary" />
    </>
  )
}
