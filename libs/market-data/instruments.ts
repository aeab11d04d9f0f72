/*
 * Turns the instrument messages of a web socket feed into pair records in the store. Of the two
 * effects, one holds the subscription to the feed's instruments and emits no action; the other
 * listens to the socket, picks out the messages of that channel and stores what they say. The
 * factory takes the feed as a parameter, so the same effects can run on another socket.
 */
import { EMPTY, mergeMap, of, type Observable } from 'rxjs'
import { storeAssetPairsInfo, type AssetPairInfo } from '@veltra/api/apiSlice/actions/assetPairs'
import type { Effect } from '@veltra/framework/effects'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { webSocketV2FrontendService } from '@veltra/web-socket/services'

interface Instrument {
  symbol: string
  has_index?: boolean
  status: string
}

interface InstrumentsFeed {
  readonly socket: Observable<FeedMessage>
  instruments(): Observable<never>
}

const toAssetPairsInfo = (instruments: readonly (Instrument | null)[]): Record<string, AssetPairInfo> =>
  Object.fromEntries(
    instruments.flatMap(instrument => {
      // Null entries and those without a symbol are dropped instead of failing the whole message.
      if (!instrument?.symbol) return []
      const { symbol, has_index, status } = instrument
      return [[symbol, { assetPair: symbol, hasIndex: !!has_index, status }]]
    }),
  )

export const createInstrumentsEffects = (feed: InstrumentsFeed): readonly Effect[] => {
  const instrumentsSubscriptionManager$: Effect = () => feed.instruments()

  /** Stores which markets have an index price, and whether they trade. */
  const instrumentsMessages$: Effect = () =>
    feed.socket.pipe(
      mergeMap(({ channel, data }) => {
        if (channel !== 'instrument') return EMPTY
        // A message without data or pairs yields no action, so the store is not sent an empty
        // record.
        const { pairs } = (data ?? {}) as { pairs?: unknown }
        return Array.isArray(pairs) && pairs.length > 0
          ? of(storeAssetPairsInfo(toAssetPairsInfo(pairs)))
          : EMPTY
      }),
    )

  return [instrumentsSubscriptionManager$, instrumentsMessages$]
}

export const instrumentsEffects = createInstrumentsEffects(webSocketV2FrontendService)
