import { debounce } from 'es-toolkit/function'
import { useMemo, useState } from 'react'
import { useSelector } from 'react-redux'
import { defaultAppQuote } from '@veltra/app-shared/appShared/defaultQuotes'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useConst } from '@veltra/design/hooks'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'
import { createAssetSearch, putUsualFirst } from './findAssets'
import type { FundableAsset } from './useCurrencySearchBalances'

const TEXT_REST_IN_MS = 250

/** What the user types, and the assets that it finds. */
export const useAssetSearch = (assets: readonly FundableAsset[]) => {
  const homeCurrency = defaultAppQuote(useSelector(accountProfileCountrySelector))
  const [typed, setTyped] = useState('')
  const [text, setText] = useState('')

  const searchFor = useConst(() => {
    let isCounted = false
    return debounce((query: string) => {
      setText(query)
      if (query && !isCounted) trackEvent('Currency Search Used')
      isCounted ||= query !== ''
    }, TEXT_REST_IN_MS)
  })
  const search = useMemo(() => createAssetSearch(assets), [assets])
  const found = useMemo(() => putUsualFirst(search(text), homeCurrency), [search, text, homeCurrency])

  const change = (query: string) => {
    setTyped(query)
    searchFor(query)
  }
  const reset = () => {
    change('')
    searchFor.flush()
  }
  return { found, typed, change, reset, hasNoMatch: text !== '' && found.length === 0 }
}
