import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

/** Leads to what earning is. */
export const LearnMoreButton = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <Button
      tone="neutral"
      emphasis="medium"
      size="xs"
      text={t('Shared.learnMore')}
      onPress={() => navigate(Routes.Staking, { initialRouteName: Routes.WhatIsStaking, type: 'staking' })}
    />
  )
}
