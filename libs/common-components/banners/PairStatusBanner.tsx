/*
 * Looks up the status and the display name of the market in the route's parameters and turns a
 * restriction into a StatusNotice. The same parameters serve spot pairs and futures, and
 * `instrument` tells which of the two it is. Both selectors return plain values, so the banner
 * draws again only when one of them really changes.
 */
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { RootState } from '@veltra/framework/state'
import { systemStatusSelector } from '@veltra/market-data/exchangeStatus'
import { futureInstrumentSelector, futuresInstrumentStatusSelector } from '@veltra/market-data/futures'
import { assetPairStatusSelector } from '@veltra/market-data/pairs'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { StatusNotice } from './StatusNotice'

/** A screen without a market has none. */
type MarketParams = Partial<ParamsOf<Routes.AssetPairDetails>>

/**
 * A status outside this set, such as `online` or `delisted`, shows nothing. Each one in it needs a
 * text under `PairStatus`.
 */
const RESTRICTIONS = new Set(['cancel_only', 'limit_only', 'maintenance', 'post_only', 'reduce_only'])

/**
 * An instrument wins over the pair. On a screen without a market both symbols are empty strings.
 */
const marketStatusSelector = (
  state: RootState,
  { baseSymbol = '', quoteSymbol = '', instrument }: MarketParams,
) =>
  instrument
    ? futuresInstrumentStatusSelector(state, { symbol: instrument })
    : assetPairStatusSelector(state, { base: baseSymbol, quote: quoteSymbol })

const marketNameSelector = (
  state: RootState,
  { baseSymbol = '', quoteSymbol = '', instrument }: MarketParams,
) => {
  const base = getCommonAssetName(baseSymbol)
  // Without a description the trailing space is trimmed and the base name stands alone. For a
  // pair, XBT and USD give "BTC/USD".
  return instrument
    ? `${base} ${futureInstrumentSelector(state, { symbol: instrument })?.marketDescription ?? ''}`.trim()
    : `${base}/${getCommonAssetName(quoteSymbol)}`
}

/** Restrictions of the market on screen, unless the whole exchange is restricted. */
export const PairStatusBanner = () => {
  const params: MarketParams = useParams<Routes.AssetPairDetails>()
  const status = useSelector((state: RootState) => marketStatusSelector(state, params))
  const pair = useSelector((state: RootState) => marketNameSelector(state, params))
  const systemStatus = useSelector(systemStatusSelector)

  // A system status that is still unknown doesn't hold the notice back: `post_only` shows with
  // null and with `online`, but not with `maintenance`, when the exchange's own notice speaks.
  if (!RESTRICTIONS.has(status) || (systemStatus && systemStatus !== 'online')) return null
  // Maintenance informs and leads to the status page; the other restrictions warn and lead
  // nowhere.
  const isMaintenance = status === 'maintenance'
  return (
    <StatusNotice
      tone={isMaintenance ? 'info' : 'warning'}
      textKey={`PairStatus.${status}`}
      values={{ pair }}
      opensStatusPage={isMaintenance}
    />
  )
}
