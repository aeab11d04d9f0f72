import { addSeconds } from 'date-fns'
import type { TFunction } from 'i18next'
import { useTranslation } from 'react-i18next'
import { getCommonAssetName, nonStakingAsset } from '@veltra/api/assetNames'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import type { StakingFlowType } from '@veltra/earn/routes'
import { earnStrategyByIdSelector, isStrategyOnChain } from '@veltra/earn/strategies'
import { getUnbondingDays, getUnbondingSeconds, isStrategyBonded } from '@veltra/earn/terms'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { StakingResult } from '../components/StakingResult'
import { useStakeFormat } from '../hooks/useStakeFormat'

const TITLES: Readonly<Record<StakingFlowType, readonly [onChain: string, offChain: string]>> = {
  staking: ['Staking.stakingSuccessful', 'Staking.allocationSuccessful'],
  unstaking: ['Staking.unstakingSuccessful', 'Staking.deallocationSuccessful'],
}

const getDisplayCode = ({ asset }: EarnStrategy) => getCommonAssetName(nonStakingAsset(asset))

const describeStake = (t: TFunction, strategy: EarnStrategy) => {
  if (strategy.asset === 'ETH') return t('Staking.stakingSuccessfulDescriptionETH')
  const doesCompound = strategy.auto_compound.type === 'enabled'
  return [
    t(`Staking.stakingSuccessfulDescription${doesCompound ? 'How' : 'NotCompound'}`),
    t('Staking.stakingSuccessfulDescription', { assetId: getDisplayCode(strategy) }),
  ].join('\n\n')
}

const describeRelease = (t: TFunction, strategy: EarnStrategy) => {
  if (strategy.asset === 'ETH') return t('Staking.unstakingSuccessfulEthDescription')
  const asset = getDisplayCode(strategy)
  const seconds = getUnbondingSeconds(strategy)
  if (isStrategyBonded(strategy) && seconds) {
    return t('Staking.unstakingSuccessfulBondedDescription', {
      asset,
      count: getUnbondingDays(strategy),
      date: t('DATE_MED', { val: addSeconds(new Date(), seconds) }),
    })
  }
  return t(
    isStrategyOnChain(strategy)
      ? 'Staking.unstakingSuccessfulDescription'
      : 'Staking.deallocationSuccessfulDescription',
    { asset },
  )
}

const DESCRIPTIONS = { staking: describeStake, unstaking: describeRelease }

/** Says what has moved, and what happens with it next. */
export const StakingSuccess = () => {
  const { t } = useTranslation()
  const { type, strategyId, amount } = useParams<Routes.StakingSuccess>()
  const strategy = useParameterizedSelector(earnStrategyByIdSelector, { strategyId })
  const { format } = useStakeFormat(strategy?.asset ?? '')
  const [onChain, offChain] = TITLES[type]
  if (!strategy) return <StakingResult title={t(onChain)} />
  return (
    <StakingResult
      assetId={getDisplayCode(strategy)}
      amount={format(amount)}
      title={t(isStrategyOnChain(strategy) ? onChain : offChain)}
      description={DESCRIPTIONS[type](t, strategy)}
    />
  )
}
