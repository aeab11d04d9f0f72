import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { useDefaultSpacingBottom } from '@veltra/common-components/hooks/useDefaultSpacingBottom'
import { Foundation } from '@veltra/design/Foundation'
import { Screen } from '@veltra/design/screen'
import { isFuturesSignInSettledSelector } from '@veltra/futures/slice/access'
import { fetchFuturesFeeSchedules, fetchFuturesVolumesForFeeSchedules } from '@veltra/futures/slice/actions'
import { isFuturesTradingOfferedSelector } from '@veltra/market-data/futures'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { FeeInfoTabs, type FeeTab } from '../components/FeeInfoTabs'
import { FeesInfoFutures } from '../components/FeesInfoFutures'
import { FeesInfoSpot } from '../components/FeesInfoSpot'

/** What the user trades, what they pay for it, and from which volume on they would pay less. */
export const FeesInfoScreen = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const hasFutures = useSelector(isFuturesTradingOfferedSelector)
  const isSettled = useSelector(isFuturesSignInSettledSelector)
  const paddingBottom = useDefaultSpacingBottom()
  const [selectedTab, setSelectedTab] = useState<FeeTab>('spot')

  useEffect(() => {
    if (hasFutures) dispatch(fetchFuturesFeeSchedules())
  }, [dispatch, hasFutures])
  useEffect(() => {
    if (hasFutures && isSettled) dispatch(fetchFuturesVolumesForFeeSchedules())
  }, [dispatch, hasFutures, isSettled])

  const title = hasFutures
    ? { headerLeft: <FeeInfoTabs selectedTab={selectedTab} onSelectTab={setSelectedTab} /> }
    : { title: t('Account.feeDetails.tabs.spot') }
  return (
    <Screen isModal scrollable header={<Screen.NavBar onClose={goBack} {...title} />}>
      <Screen.ScrollView key={selectedTab} contentContainerStyle={[styles.content, { paddingBottom }]}>
        {hasFutures && selectedTab === 'futures' ? <FeesInfoFutures /> : <FeesInfoSpot />}
      </Screen.ScrollView>
    </Screen>
  )
}

const { spacing } = Foundation

const styles = StyleSheet.create({
  content: { gap: spacing[6], paddingTop: spacing[4], paddingHorizontal: spacing[3] },
})
