import type { FlashListRef } from '@shopify/flash-list'
import { useEffect, useMemo, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import type { PlaidInstitution } from '@veltra/api/operations/linkedAccountRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { EmptyState } from '@veltra/common-components/empty-states'
import { usePrevious } from '@veltra/common-components/hooks/usePrevious'
import { useSearchText } from '@veltra/common-components/hooks/useSearchText'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { LoadFailure, LoadNotice } from '@veltra/common-components/list-state'
import { Button } from '@veltra/design/button'
import { useConstCallback } from '@veltra/design/hooks'
import { Bank } from '@veltra/design/icons/Bank'
import { Deposit } from '@veltra/design/icons/Deposit'
import { SearchInput } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading/LoadingSpinner'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { BankListItem } from '@veltra/funding/BankListItem'
import { saveSelectedInstitution } from '@veltra/funding/depositDraft'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useQulTransitionDate } from '@veltra/funding/start/qulTransition'
import { startFundingFlow } from '@veltra/funding/start/startFundingFlow'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { createBankSearch } from './findBanks'
import { useBanks } from './useBanks'

const SEARCH_HEIGHT = 56

const keyExtractor = ({ institution_id }: PlaidInstitution) => institution_id
const trackSearch = (criteria: string) => trackEvent('Plaid: Bank select search', { criteria })

/** The way by a transfer that the user makes at the bank itself. */
const useManualTransfer = () => {
  const params = useParams<Routes.PlaidBankSelect>()
  const navigation = useNavigation()
  const qulTransitionDate = useQulTransitionDate()
  return () => {
    trackEvent('Plaid: Bank select no bank')
    startFundingFlow({
      ...params,
      action: 'replace',
      isFiat: true,
      type: FundingMode.Deposit,
      navigation,
      qulTransitionDate,
    })
  }
}

type Load = Pick<ReturnType<typeof useBanks>, 'isGrowing' | 'hasFailed' | 'load'>

/** A bank that isn't found may be among those that haven't loaded. */
const NoBank = ({ isGrowing, hasFailed, load }: Load) => {
  const { t } = useTranslation()
  if (hasFailed) return <LoadFailure refetch={load} />
  if (isGrowing) {
    return (
      <Layout align="center" spacing={7}>
        <LoadingSpinner />
      </Layout>
    )
  }
  return (
    <EmptyState
      icon={Bank}
      copy={t('Funding.plaid.notYetAvailableForYourBank')}
      spacingHorizontal={7}
      spacingVertical={7}
    />
  )
}

/** Asks from which bank the money is to come. */
export const PlaidBankSelect = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate, goBack, closeFlow } = useNavigation()
  const { assetId } = useParams<Routes.PlaidBankSelect>()
  const { banks, isGrowing, isWaiting, hasFailed, load } = useBanks()
  const payByHand = useManualTransfer()
  const { typed, text, change } = useSearchText(trackSearch)
  const search = useMemo(() => createBankSearch(banks), [banks])
  const found = useMemo(() => search(text), [search, text])

  const list = useRef<FlashListRef<PlaidInstitution>>(null)
  const before = usePrevious(found)
  // The last banks come as the load ends.
  const hasGrown = usePrevious(isGrowing) || isGrowing
  useEffect(() => {
    if (hasGrown || !before?.length || !found.length || before === found) return
    list.current?.scrollToOffset({ offset: 0, animated: false })
  }, [before, found, hasGrown])

  const choose = useConstCallback((institutionId: string, institutionName: string) => {
    trackEvent('Plaid: Bank select', { assetId, institutionId, institutionName })
    navigate(Routes.FiatInputAmount, { assetId, institutionId, institutionName })
    dispatch(saveSelectedInstitution(institutionId))
  })
  const cancel = () => {
    trackEvent('Plaid: Bank select cancel')
    goBack()
  }

  const drawList = () => {
    if (isWaiting) {
      return (
        <Layout flex align="center" justify="center">
          <LoadingSpinner />
        </Layout>
      )
    }
    return (
      <Screen.FlashList
        ref={list}
        data={found}
        keyExtractor={keyExtractor}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        renderItem={({ item: { institution_id, name, subname } }) => (
          <BankListItem id={institution_id} name={name} subname={subname} onPress={choose} />
        )}
        ListHeaderComponent={
          hasFailed && found.length > 0 ? <LoadNotice spacing={5} onRetry={load} /> : undefined
        }
        ListEmptyComponent={<NoBank isGrowing={isGrowing} hasFailed={hasFailed} load={load} />}
        ListFooterComponent={
          found.length > 0 ? (
            <Layout align="center" gap={4} spacing={6}>
              <Text tone="neutral">{t('Funding.plaid.dontSeeBank')}</Text>
              <Button
                emphasis="none"
                iconLeft={Deposit}
                text={t('Funding.plaid.fundManually')}
                onPress={payByHand}
              />
            </Layout>
          ) : null
        }
      />
    )
  }
  const isSearchable = !isWaiting && !(hasFailed && banks.length === 0)
  return (
    <KeyboardAwareScreen
      scrollable
      estimatedNavBarChildrenSize={isSearchable ? SEARCH_HEIGHT : 0}
      header={
        <Screen.NavBar
          title={t('Funding.selectBank')}
          subtitle={t('Funding.deposit')}
          onBack={cancel}
          onClose={closeFlow}
          estimatedChildrenSize={isSearchable ? SEARCH_HEIGHT : 0}
        >
          {isSearchable && (
            <SearchInput
              placeholder={t('Funding.searchBanks')}
              value={typed}
              onChange={change}
              spacingHorizontal={5}
              spacingBottom={4}
            />
          )}
        </Screen.NavBar>
      }
      footer={
        found.length === 0 && (
          <Button
            spacingHorizontal={5}
            iconLeft={Deposit}
            text={t('Funding.plaid.fundManually')}
            onPress={payByHand}
          />
        )
      }
    >
      {drawList()}
    </KeyboardAwareScreen>
  )
}
