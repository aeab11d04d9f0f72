import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { enableFuturesBetaLabelSelector } from '@veltra/app-shared/flags/featureSelectors'
import { StarFilled } from '@veltra/design/icons/StarFilled'
import type { Tab } from '@veltra/design/tabs'
import { isFuturesRestrictedSelector } from '@veltra/market-data/futures'
import type { HomeTabId } from '@veltra/market-data/homeFilters/filters'

/** The tabs over the lists of markets. Who may not see futures has room for the name of the first one. */
export const useSearchTabs = (): readonly Tab<HomeTabId>[] => {
  const { t } = useTranslation()
  const isRestricted = useSelector(isFuturesRestrictedSelector)
  const isBeta = useSelector(enableFuturesBetaLabelSelector)

  return useMemo(() => {
    const watchlist = t('Markets.sections.watchlist')
    const spotMargin: Tab<HomeTabId> = { id: 'SpotMargin', label: t('Markets.sections.spotMargin') }
    if (isRestricted) return [{ id: 'Favorites', label: watchlist }, spotMargin]
    return [
      { id: 'Favorites', label: '', icon: StarFilled, accessibilityLabel: watchlist },
      spotMargin,
      {
        id: 'Futures',
        label: t('Markets.sections.futures'),
        badgeEnd: isBeta ? { text: t('Shared.beta').toUpperCase() } : undefined,
      },
    ]
  }, [t, isRestricted, isBeta])
}
