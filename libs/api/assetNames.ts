/**
 * The codes of assets and pairs. The exchange has its own code for some assets ("XBT"), users know them
 * under a common one ("BTC"), and some replies still carry the legacy codes ("XXBT").
 */

/** The asset id under which the futures wallet reports its credit in US dollars. */
export const FUTURES_USD_CREDIT = 'USD_CREDIT'
/** In which an amount of the asset is counted, and whose price it has. */
export const unitOfAsset = (asset: string) => (asset === FUTURES_USD_CREDIT ? 'USD' : asset)

/** Names that win over those of the asset records. */
export const modifiedAssetNames: Readonly<Record<string, string>> = {
  EUR: 'Euro',
  GBP: 'Pound Sterling',
  USD: 'US Dollar',
  CAD: 'Canadian Dollar',
  JPY: 'Japanese Yen',
  CHF: 'Swiss Franc',
  LINK: 'Chainlink',
  USDC: 'USD Coin',
  DAI: 'DAI',
  OMG: 'OMG Network',
  MLN: 'Enzyme Finance',
  BSV: 'Bitcoin SV',
  XRP: 'Ripple',
  [FUTURES_USD_CREDIT]: 'USD Credit',
}

/** Gives a lookup that leaves every code outside the table, and an absent one, as it is. */
const lookup = (entries: (readonly [string, string])[]) => {
  const table = new Map(entries)
  return <Code extends string | undefined>(code: Code) =>
    (code === undefined ? code : (table.get(code) ?? code)) as Code extends string ? string : Code
}

const reversed = (entries: (readonly [string, string])[]) => entries.map(([from, to]) => [to, from] as const)

const COMMON_NAMES: [string, string][] = [
  ['XBT', 'BTC'],
  ['XDG', 'DOGE'],
]

/** The code under which users know an asset: "BTC" for "XBT". */
export const getCommonAssetName = lookup(COMMON_NAMES)
/** The exchange's code of an asset that users know as this: "XBT" for "BTC". */
export const getInverseCommonAssetName = lookup(reversed(COMMON_NAMES))

const LEGACY_ASSETS: [string, string][] = [
  ['VFEE', 'FEE'],
  ...['ETC', 'ETH', 'LTC', 'MLN', 'REP', 'XBT', 'XDG', 'XLM', 'XMR', 'XRP', 'ZEC'].map(
    (code): [string, string] => [`X${code}`, code],
  ),
  ...['AUD', 'CAD', 'EUR', 'GBP', 'JPY', 'USD'].map((code): [string, string] => [`Z${code}`, code]),
]

export const legacyToModernAssetId = lookup(LEGACY_ASSETS)
export const modernAssetIdToLegacy = lookup(reversed(LEGACY_ASSETS))

/** Only these pairs ever had a legacy id; those listed later have none, though their assets may. */
const PAIRS_WITH_LEGACY_ID: Record<string, string> = {
  USDT: 'USD',
  ETC: 'ETH XBT EUR USD',
  ETH: 'XBT CAD EUR GBP JPY USD',
  LTC: 'XBT EUR JPY USD',
  MLN: 'ETH XBT EUR USD',
  REP: 'ETH XBT EUR USD',
  XBT: 'CAD EUR GBP JPY USD',
  XDG: 'XBT',
  XLM: 'XBT AUD EUR GBP USD',
  XMR: 'XBT EUR USD',
  XRP: 'XBT CAD EUR JPY USD',
  ZEC: 'XBT EUR USD',
  EUR: 'USD',
  GBP: 'USD',
  USD: 'CAD JPY',
}

const LEGACY_PAIRS = Object.entries(PAIRS_WITH_LEGACY_ID).flatMap(([base, quotes]) =>
  quotes
    .split(' ')
    .map((quote): [string, string] => [
      modernAssetIdToLegacy(base) + modernAssetIdToLegacy(quote),
      base + quote,
    ]),
)

export const legacyToModernAssetPairId = lookup(LEGACY_PAIRS)
export const modernToLegacyAssetPairId = lookup(reversed(LEGACY_PAIRS))

export const isYen = (assetId = '') => /^z?jpy$/i.test(assetId)

/**
 * A balance of an asset that is staked, bound in a parachain auction or on hold has a code of its own:
 * the asset's, with a mark behind a dot. A code can carry several marks.
 */
type Mark = 'S' | 'P' | 'HOLD'

const marksOf = (assetId: string) => assetId.split('.').slice(1)
const without =
  (...marks: Mark[]) =>
  (assetId: string) =>
    assetId
      .split('.')
      .filter((part, index) => index === 0 || !marks.some(mark => mark === part))
      .join('.')

export const isStakingAsset = (assetId: string) => marksOf(assetId).includes('S')
export const isParachainAsset = (assetId: string) => marksOf(assetId).includes('P')
export const isAssetOnHold = (assetId: string) => marksOf(assetId).includes('HOLD')
export const isStakingOrParachainAsset = (assetId: string) =>
  isStakingAsset(assetId) || isParachainAsset(assetId)

export const nonStakingAsset = without('S')
export const nonParachainAsset = without('P')
/** The asset that any variant stands for; a plain code stands for itself. */
export const underlyingAsset = without('S', 'P', 'HOLD')

/** The asset in which the rewards for staking are counted. */
export const stakingRewardAsset = (assetId: string) => (assetId === 'ETH2' ? 'ETH' : underlyingAsset(assetId))

/** Only these networks auction places to other chains. */
export const isAssetUsableForParachainAuction = (assetId: string) => ['DOT', 'KSM'].includes(assetId)
