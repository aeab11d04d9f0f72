import { sortBy } from 'es-toolkit/array'
import { useMemo, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import { useConstCallback } from '@veltra/design/hooks'
import { watchSession } from '@veltra/framework/session'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'
import { GetAllCurrenciesSelector } from '@veltra/market-data/pairs/viewablePairs'
import { setLedgerAssetsFilter } from '@veltra/portfolio/ledger/actions'
import { ledgerEntriesAssetFilterSelector } from '@veltra/portfolio/ledger/selectors'
import { filterAssets } from '../filterAssets'

/** The assets that can be traded, and those of them to which the history will be limited once the screen closes. */
export const useAssetSelection = (search: string) => {
  const dispatch = useDispatch()
  const currencies = useSelector(GetAllCurrenciesSelector)
  const getAssetName = useSelector(AssetNameGetter)
  const filter = useSelector(ledgerEntriesAssetFilterSelector)
  const [selected, setSelected] = useState<ReadonlySet<string>>(() => new Set(filter))
  const [isOver] = useState(watchSession)
  useUnmount(() => {
    // A session that ends closes the screen, too, and the next user has chosen nothing.
    if (!isOver()) dispatch(setLedgerAssetsFilter([...selected]))
  })

  const entries = useMemo(() => {
    const assets = Object.keys(currencies).map(asset => ({
      asset,
      commonName: getCommonAssetName(asset),
      name: getAssetName(asset),
    }))
    return sortBy(assets, ['name'])
  }, [currencies, getAssetName])

  return {
    entries: useMemo(() => filterAssets(entries, search), [entries, search]),
    selected,
    toggle: useConstCallback((asset: string) => {
      trackEvent('History - Asset filter selection', { assetId: asset })
      setSelected(last => {
        const next = new Set(last)
        if (!next.delete(asset)) next.add(asset)
        return next
      })
    }),
  }
}
