import type { ReactNode } from 'react'
import { Trans, useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { isStrategyOnChain } from '@veltra/earn/strategies'
import { getUnbondingDays } from '@veltra/earn/terms'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { RichText } from '../../components/RichText'
import { WarningScreen } from '../components/WarningScreen'
import { withStrategy } from '../components/withStrategy'

const EMPHASIS = [<Text key="text" type="body2" />, <Text key="strong" type="label1" />]
const TERMS = [() => void openInAppBrowser('terms')]

const Point = ({ children }: { children: ReactNode }) => (
  <Layout horizontal gap={3}>
    <Text type="body2">•</Text>
    <Layout flex>
      <Text type="body2">{children}</Text>
    </Layout>
  </Layout>
)

const ETHER_POINTS = ['EthBonding', 'EthPeriods', 'EthAfterUnstake', 'EthRewards']
const POINTS = ['AfterUnstake', 'Rewards']

/** What is bonded can't be used for a while after the user has asked for it. */
export const StakingBondedWarning = withStrategy(({ strategy }: { strategy: EarnStrategy }) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const params = useParams<Routes.StakingBondedWarning>()
  const { asset, lock_type } = strategy
  const isEther = asset === 'ETH'
  const context = isStrategyOnChain(strategy) ? undefined : 'optOut'
  const days = getUnbondingDays(strategy)
  const values = { asset: getCommonAssetName(asset), days, count: days, context }

  const accept = () => {
    trackEvent('ToS accepted', { assetId: asset, term: lock_type.type })
    navigate(Routes.StakingInputAmount, params)
  }
  return (
    <WarningScreen onAccept={accept}>
      <Text type="body2">
        <Trans i18nKey="Staking.bondedWarningHead" components={EMPHASIS} />
      </Text>
      {(isEther ? ETHER_POINTS : POINTS).map(point => (
        <Point key={point}>{t(`Staking.bondedWarning${point}`, values)}</Point>
      ))}
      <Point>
        <RichText type="body2" i18nKey="Staking.bondedWarningTerms" values={values} links={TERMS} />
      </Point>
      {!isEther && (
        <Text type="body2">
          <Trans i18nKey="Staking.bondedWarningFooter" values={values} components={EMPHASIS} />
        </Text>
      )}
    </WarningScreen>
  )
})
