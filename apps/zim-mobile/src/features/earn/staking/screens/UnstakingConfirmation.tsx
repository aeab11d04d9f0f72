import { addSeconds, formatDistanceToNowStrict } from 'date-fns'
import { Trans, useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { getDateFnsLocale } from '@veltra/app-shared/intl/getDateFnsLocale'
import { Text } from '@veltra/design/text'
import { isStrategyOnChain } from '@veltra/earn/strategies'
import { getUnbondingDays, getUnbondingSeconds, isStrategyBonded } from '@veltra/earn/terms'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { StakingConfirmationView } from '../components/StakingConfirmationView'
import { withStrategy } from '../components/withStrategy'
import { useMove } from '../hooks/useMove'

const getDateIn = (seconds: number) => addSeconds(new Date(), seconds)

/** When the amount can be used again. */
const ReleaseNote = ({ strategy }: { strategy: EarnStrategy }) => {
  const { t } = useTranslation()
  const asset = getCommonAssetName(strategy.asset)
  const seconds = getUnbondingSeconds(strategy) || 0
  const date = getDateIn(seconds)
  if (asset === 'ETH') {
    // The text around it says "about" already.
    const period = formatDistanceToNowStrict(date, { locale: getDateFnsLocale() })
    const approximation = seconds ? t('Staking.ethUnstakePeriodApproximate', { period }) : ''
    return `${t('Staking.ethUnstakeConfirmation')} ${approximation}`.trim()
  }
  if (!isStrategyBonded(strategy) || !seconds) return t('Staking.flexibleUnstakeConfirmation', { asset })
  const days = getUnbondingDays(strategy)
  return (
    <Trans
      i18nKey="Staking.bondedUnstakeConfirmation"
      values={{ asset, day: days, count: days, date: t('DATE_MED', { val: date }) }}
      components={[
        <Text key="text" type="body1" tone="neutral" />,
        // Looks like a title, and is none.
        <Text key="date" type="heading5" accessibilityRole="text" aria-level={undefined} />,
      ]}
    />
  )
}

/** Takes the amount out once the user has checked it. */
export const UnstakingConfirmation = withStrategy(({ strategy }: { strategy: EarnStrategy }) => {
  const { t } = useTranslation()
  const { amount } = useParams<Routes.UnstakingConfirmation>()
  return (
    <StakingConfirmationView
      assetId={strategy.asset}
      amount={amount}
      title={t(isStrategyOnChain(strategy) ? 'Staking.unstake' : 'Staking.deallocate')}
      body={<ReleaseNote strategy={strategy} />}
      {...useMove('unstaking')}
    />
  )
})
