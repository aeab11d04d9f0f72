import type { FlashListRef } from '@shopify/flash-list'
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ListState } from '@veltra/common-components/list-state'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { DropdownButton } from '@veltra/design/dropdown-button'
import { Calendar } from '@veltra/design/icons/Calendar'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import type { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { isAndroid } from '@veltra/platform/os'
import { RATE_SKELETONS, RateRow } from '../components/RateRow'
import { useFundingRates } from '../hooks/useFundingRates'
import type { FundingRateRow } from '../months'

const DROPDOWN_HEIGHT = 52
const NEWEST = '0'

const drawRow = ({ item }: { item: FundingRateRow }) => <RateRow row={item} />
const getKey = ({ key }: FundingRateRow) => key

/** What traders of a market have paid each other to keep its price at that of the asset. */
export const HistoricalFundingRatesScreen = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const { instrument } = useParams<Routes.HistoricalFundingRates>()
  const { months, hasFailed, refetch } = useFundingRates(instrument)
  const [monthId, setMonthId] = useState(NEWEST)
  const list = useRef<FlashListRef<FundingRateRow>>(null)
  const hasRates = !!months?.length

  const options = months?.map(([first], index) => ({
    id: String(index),
    label: t('DATE_FULL_NO_DAY', { val: first?.date }),
  }))
  const chooseMonth = (id: string) => {
    setMonthId(id)
    list.current?.scrollToOffset({ offset: 0, animated: true })
  }
  const drawContent = () => {
    if (months?.length) {
      return (
        <Screen.FlashList
          ref={list}
          data={months[Number(monthId)] ?? []}
          keyExtractor={getKey}
          renderItem={drawRow}
        />
      )
    }
    if (!months && !hasFailed) return <Layout spacingTop={4}>{RATE_SKELETONS}</Layout>
    return (
      <ListState of={{ data: months, isError: hasFailed, refetch }} empty={t('HistoricalFundingRates.empty')}>
        {() => null}
      </ListState>
    )
  }

  return (
    <Screen
      isModal
      scrollable={hasRates}
      estimatedNavBarChildrenSize={DROPDOWN_HEIGHT}
      header={
        <Screen.NavBar
          title={t('HistoricalFundingRates.title')}
          {...(isAndroid ? { onBack: goBack } : { onClose: goBack })}
        >
          {!hasFailed && (hasRates || !months) && (
            <Layout spacingHorizontal={6} spacingBottom={3}>
              {options ? (
                <DropdownButton
                  size="lg"
                  icon={Calendar}
                  items={options}
                  value={monthId}
                  onChange={chooseMonth}
                />
              ) : (
                <SkeletonLoader.Button fullWidth size="lg" />
              )}
            </Layout>
          )}
        </Screen.NavBar>
      }
    >
      {drawContent()}
    </Screen>
  )
}
