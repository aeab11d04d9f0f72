import { useCallback, useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { LoadNotice } from '@veltra/common-components/list-state/LoadNotice'
import { Foundation } from '@veltra/design/Foundation'
import { Lock } from '@veltra/design/icons/Lock'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { CurrencyItemSkeletonLoader } from '@veltra/funding/components/CurrencyItemSkeletonLoader'
import { FiatFundingFlowNavBar } from '@veltra/funding/components/FiatFundingFlowNavBar'
import { loadAssetDepositMethods, loadDepositLimits } from '@veltra/funding/deposits/actions'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useDepositLimitText } from '@veltra/funding/useDepositLimitText'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { MethodRow } from '../components/MethodRow'
import { useOfferedMethods } from '../hooks/useOfferedMethods'

const SKELETONS = [0, 1, 2, 3]

const haveMethodsFailedSelector = (state: RootState) => getLoading(state, loadAssetDepositMethods).hasFailed

const UnavailableHeading = ({ isFirst }: { isFirst: boolean }) => {
  const { t } = useTranslation()
  return (
    <Layout horizontal align="center" gap={2} spacingTop={isFirst ? undefined : 7}>
      <Lock size="xs" tone="neutral" />
      <Text type="label2" tone="neutral">
        {t('Funding.unavailableHeading')}
      </Text>
    </Layout>
  )
}

/** Asks how a currency is to come or to go. */
export const SelectFundingMethod = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { assetId, type } = useParams<Routes.SelectFundingMethod>()
  const { isLoading } = useDepositLimitText(assetId)
  const { offered, unavailable } = useOfferedMethods(assetId, type)
  // Withdrawals don't go by them.
  const haveMethodsFailed = useSelector(haveMethodsFailedSelector) && type === FundingMode.Deposit

  const load = useCallback(() => {
    dispatch(loadDepositLimits(assetId, true))
    dispatch(loadAssetDepositMethods(assetId, true))
  }, [dispatch, assetId])
  useEffect(load, [load])

  const [waiting, setWaiting] = useState<string>()
  const row = { assetId, type, waiting, setWaiting }
  const tellClosed = () =>
    trackEvent(`${type === FundingMode.Deposit ? 'Deposit' : 'Withdrawal'} Method: Cancel`)
  return (
    <Screen
      scrollable
      header={
        <FiatFundingFlowNavBar title={t('Funding.selectMethod')} fundingType={type} onClose={tellClosed} />
      }
    >
      <Screen.ScrollView scrollEnabled={!isLoading} contentContainerStyle={styles.content}>
        {isLoading ? (
          SKELETONS.map(place => <CurrencyItemSkeletonLoader key={place} />)
        ) : (
          <>
            {haveMethodsFailed && <LoadNotice onRetry={load} />}
            {offered.map(method => (
              <MethodRow key={method} method={method} {...row} />
            ))}
            {unavailable.length > 0 && <UnavailableHeading isFirst={offered.length === 0} />}
            {unavailable.map(method => (
              <MethodRow key={method} method={method} isUnavailable {...row} />
            ))}
          </>
        )}
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { padding: Foundation.spacing[5], gap: Foundation.spacing[4] },
})
