import { useTranslation } from 'react-i18next'
import { useStore } from 'react-redux'
import { saveRegulatoryItemAcknowledgement } from '@veltra/app-shared/appState/actions'
import { Text } from '@veltra/design/text'
import { getStakingFlowInitialRouteName } from '@veltra/earn/stakingFlow'
import { allocatableEarnStrategiesForAssetSelector } from '@veltra/earn/strategies'
import type { RootState } from '@veltra/framework/state'
import type { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { WarningScreen } from '../components/WarningScreen'

/** The notice that Australians accept once. */
export const StakingAUWarning = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const { getState, dispatch } = useStore<RootState>()
  const params = useParams<Routes.StakingAUWarning>()

  const accept = () => {
    dispatch(saveRegulatoryItemAcknowledgement('au-stake'))
    const state = getState()
    const terms = allocatableEarnStrategiesForAssetSelector(state, { assetName: params.assetId ?? '' })
    const [onlyTerm] = terms.length === 1 ? terms : []
    const next = {
      ...params,
      hasMultipleTerms: terms.length > 1,
      strategyId: onlyTerm?.id ?? (terms.length > 1 ? undefined : params.strategyId),
    }
    navigate(getStakingFlowInitialRouteName(state, { ...next, hasStakingAUWarning: false }), next)
  }
  return (
    <WarningScreen onAccept={accept}>
      <Text type="heading4" textAlign="center">
        {t('Staking.stakingUpdate')}
      </Text>
      <Text type="body2" tone="neutral">
        {t('Staking.stakingAUDescription')}
      </Text>
    </WarningScreen>
  )
}
