import { useTranslation } from 'react-i18next'
import { findReason } from '@veltra/api/errorCodes'
import type { StakingFlowType } from '@veltra/earn/routes'
import { earnStrategyByIdSelector } from '@veltra/earn/strategies'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { StakingResult } from '../components/StakingResult'

const TITLES: Readonly<Record<StakingFlowType, string>> = {
  staking: 'Staking.stakingUnsuccessful',
  unstaking: 'Staking.unstakingUnsuccessful',
}

/** Says that nothing has moved, or that nobody can tell yet; the second invites nobody to try again at once. */
export const StakingError = () => {
  const { t } = useTranslation()
  const { type, strategyId, isRefused, reason } = useParams<Routes.StakingError>()
  const strategy = useParameterizedSelector(earnStrategyByIdSelector, { strategyId })
  const explanation = reason && findReason(reason)
  return (
    <StakingResult
      assetId={strategy?.asset}
      title={t(isRefused ? TITLES[type] : 'Staking.notConfirmed')}
      description={
        isRefused
          ? (explanation ?? t('Staking.stakingUnsuccessfulMessage'))
          : t('Staking.notConfirmedMessage')
      }
    />
  )
}
