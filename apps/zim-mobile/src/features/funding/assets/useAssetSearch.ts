import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { defaultAppQuote } from '@veltra/app-shared/appShared/defaultQuotes'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useSearchText } from '@veltra/common-components/hooks/useSearchText'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'
import { createAssetSearch, putUsualFirst } from './findAssets'
import type { FundableAsset } from './useCurrencySearchBalances'

const trackFirstUse = () => trackEvent('Currency Search Used')

/** What the user types, and the assets that it finds. */
export const useAssetSearch = (assets: readonly FundableAsset[]) => {
  const homeCurrency = defaultAppQuote(useSelector(accountProfileCountrySelector))
  const { typed, text, change, reset } = useSearchText(trackFirstUse)
  const search = useMemo(() => createAssetSearch(assets), [assets])
  const found = useMemo(() => putUsualFirst(search(text), homeCurrency), [search, text, homeCurrency])

  return { found, typed, text, change, reset, hasNoMatch: assets.length > 0 && found.length === 0 }
}
