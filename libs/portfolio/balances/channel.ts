import { BalancesActions, balancesWebSocketsHaveLoadedSelector } from '@veltra/api/apiSlice'
import type { BalanceEntry } from '@veltra/api/apiSlice/actions/balances'
import { getInverseCommonAssetName, isStakingAsset, legacyToModernAssetId } from '@veltra/api/assetNames'
import { TRANSACTION_SUBTYPE_SPOT_TO_FUTURES } from '@veltra/api/ledgerSubtypes'
import { readList } from '@veltra/api/readLists'
import { earnListAllocations } from '@veltra/earn/actions'
import { mayHaveStakesSelector } from '@veltra/earn/availability'
import type { Action } from '@veltra/framework/createAction'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { mayHaveFuturesAccountSelector } from '@veltra/futures/slice/access'
import { allAssetsMapSelector } from '@veltra/market-data/assets/selectors'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { fetchTransferStatuses, transferSent } from './actions'
import { allBalancesWithHistorySelector } from './selectors'
import { toLedgerRecord } from './sentTransfers'

interface Wallet {
  type: string
  id?: string
  balance?: number
}

interface SnapshotRecord {
  /** The common name. */
  asset: string
  balance?: number
  wallets?: readonly Wallet[]
  /** What a Canadian client may still buy, told with their dollars. */
  ral?: number
}

/** The new balance of one wallet. */
interface UpdateRecord {
  asset: string
  balance: number
  /** Absent for the spot wallet. */
  wallet_type?: string
  wallet_id?: string
  /** The kind of entry that has changed it. */
  type?: string
  subtype?: string
  /** What the entry says. */
  amount?: number
  ref_id?: string
  /** When it was booked. */
  timestamp?: string
}

interface WalletBalances {
  spotBalance?: number
  liquidBalance?: number
}

const toAssetCode = (commonName: string) => legacyToModernAssetId(getInverseCommonAssetName(commonName))

const isSpot = (type = 'spot') => type === 'spot'
/** What earns by itself and stays free to spend. */
const isLiquidWallet = (type?: string, id?: string) => type === 'earn' && id === 'liquid'

const add = (one = 0, other = 0) => new NumberValue(one).add(other).toNumber()

/** Every asset whose balance isn't money is crypto, and so is what is staked. */
const groupByKind = (entries: readonly BalanceEntry[], state: RootState) => {
  const assets = allAssetsMapSelector(state)
  const isCrypto = ({ asset }: BalanceEntry) => assets[asset]?.virtual || isStakingAsset(asset)
  const toMap = (group: readonly BalanceEntry[]) =>
    Object.fromEntries(group.map(entry => [entry.asset, entry]))
  return [toMap(entries.filter(entry => !isCrypto(entry))), toMap(entries.filter(isCrypto))] as const
}

const readSnapshotRecord = ({ asset, balance = 0, wallets = [], ral }: SnapshotRecord) => {
  const spotBalance = wallets.find(({ type }) => isSpot(type))?.balance
  const liquidBalance = wallets.find(({ type, id }) => isLiquidWallet(type, id))?.balance
  return {
    asset: toAssetCode(asset),
    balance: add(spotBalance, liquidBalance) || balance,
    spotBalance,
    liquidBalance,
    ral,
  }
}

const balancesMapFromSnapshotMessage = (data: readonly SnapshotRecord[]) =>
  new Map(
    data
      .map(readSnapshotRecord)
      // Canadians learn their limit even if they never had a dollar.
      .filter(({ balance, ral }) => balance !== 0 || !ral)
      .map(record => [record.asset, record]),
  )

/** An entry for every asset that there is, also for those that the user never held. */
const storeSnapshot = (data: readonly SnapshotRecord[], state: RootState): readonly Action[] => {
  const held = balancesMapFromSnapshotMessage(data)
  const entries = Object.keys(allAssetsMapSelector(state)).map((asset): BalanceEntry => {
    const record = held.get(asset)
    if (!record) return { asset, balance: '0', has_history: false, spotBalance: 0, liquidBalance: 0 }
    const { spotBalance, liquidBalance, balance } = record
    return {
      asset,
      balance: String(balance),
      has_history: true,
      spotBalance,
      liquidBalance,
    }
  })
  const limit = data.find(({ asset, ral }) => asset === 'CAD' && ral)?.ral
  const store = BalancesActions.store(...groupByKind(entries, state))
  return limit ? [store, BalancesActions.updateCanadaRALimit(Number(limit))] : [store]
}

/** Other wallets are no part of the balance. */
const isUpdatingSpotBalance = ({ wallet_type, wallet_id }: UpdateRecord) =>
  isSpot(wallet_type) || isLiquidWallet(wallet_type, wallet_id)

const spotBalancesFromUpdateMessage = (
  { balance, wallet_type, wallet_id }: UpdateRecord,
  { spotBalance = 0, liquidBalance = 0 }: WalletBalances = {},
) =>
  isLiquidWallet(wallet_type, wallet_id)
    ? { spotBalance, liquidBalance: balance }
    : { spotBalance: balance, liquidBalance }

const updateWallets = (data: readonly UpdateRecord[], state: RootState): readonly Action[] => {
  const assets = allAssetsMapSelector(state)
  const known = new Map<string, WalletBalances>(Object.entries(allBalancesWithHistorySelector(state)))
  const changed = new Map<string, BalanceEntry>()
  for (const record of data) {
    const asset = toAssetCode(record.asset)
    if (!(asset in assets) || !isUpdatingSpotBalance(record)) continue
    // One message may tell of both wallets of an asset.
    const wallets = spotBalancesFromUpdateMessage(record, changed.get(asset) ?? known.get(asset))
    const balance = add(wallets.spotBalance, wallets.liquidBalance)
    changed.set(asset, { asset, has_history: true, balance: String(balance), ...wallets })
  }
  return [BalancesActions.updateBalances(...groupByKind([...changed.values()], state))]
}

const updateLimit = ([record]: readonly { amount?: number | string }[]): readonly Action[] => {
  const limit = Number(record?.amount ?? NaN)
  return Number.isNaN(limit) ? [] : [BalancesActions.updateCanadaRALimit(limit)]
}

/** Money on its way to futures is in no wallet, wherever it was sent. */
const followTransfers = (data: readonly UpdateRecord[]) =>
  data.flatMap(({ asset, subtype, amount = 0, ref_id: id, timestamp }) =>
    subtype === TRANSACTION_SUBTYPE_SPOT_TO_FUTURES && id && amount < 0
      ? transferSent({
          record: toLedgerRecord({
            asset: toAssetCode(asset),
            amount: -amount,
            id,
            // The message may be late.
            time: timestamp ? Date.parse(timestamp) : undefined,
          }),
          balanceBefore: null,
        })
      : [],
  )

/** What was sent before the feed began, it never tells. */
const askForTransfers = (state: RootState) =>
  mayHaveFuturesAccountSelector(state) ? [fetchTransferStatuses('futures')] : []

const isOfStaking = ({ type, subtype }: UpdateRecord) =>
  type === 'earn' || type === 'staking' || !!subtype?.includes('staking')

/**
 * What is staked is told elsewhere, and counts beside the balances. So whatever has moved it, be it another device or time,
 * brings it anew, as does a feed that was away.
 */
const followStakes = (mayHaveMoved: boolean, state: RootState) =>
  mayHaveMoved && mayHaveStakesSelector(state) ? [earnListAllocations()] : []

/** What a message of the channel changes. */
export const readBalancesMessage = ({ type, data }: FeedMessage, state: RootState): readonly Action[] => {
  if (!Array.isArray(data)) return []
  if (type === 'snapshot') {
    return [
      ...storeSnapshot(readList(data, ['asset'], 'balances'), state),
      ...followStakes(balancesWebSocketsHaveLoadedSelector(state), state),
      ...askForTransfers(state),
    ]
  }
  if (type === 'update') {
    const records = readList<UpdateRecord>(data, ['asset', 'balance'], 'balances')
    return [
      ...updateWallets(records, state),
      ...followTransfers(records),
      ...followStakes(records.some(isOfStaking), state),
    ]
  }
  return type === 'ral' ? updateLimit(data) : []
}
