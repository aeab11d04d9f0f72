import { randomBytes } from 'node:crypto'

const HEX = '0123456789abcdef'
const BASE32 = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567'
const BASE58 = '123456789ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz'
const BECH32 = '023456789acdefghjklmnpqrstuvwxyz'

/** How a new address begins, of what the rest is made, and how long that is. The pattern is for those that have more forms. */
type Form = [start: string, digits: string, length: number, pattern?: string]

const SOLANA: Form = ['', BASE58, 44, `[${BASE58}]{32,44}`]
const TRON: Form = ['T', BASE58, 33]
/** Also that of most tokens, and of the chains that are made like it. */
const ETHEREUM: Form = ['0x', HEX, 40, '0x[0-9a-fA-F]{40}']

/** By network. Codes to scan have some addresses in capitals. */
const FORMS: Record<string, Form | undefined> = {
  Bitcoin: ['bc1q', BECH32, 38, '(bc1[0-9a-z]{20,80}|BC1[0-9A-Z]{20,80}|[13][0-9A-Za-z]{25,40})'],
  Lightning: ['lnbc', HEX, 40, 'lnbc[0-9a-f]+'],
  Litecoin: ['ltc1q', BECH32, 38, `(ltc1[0-9a-z]{20,80}|LTC1[0-9A-Z]{20,80}|[LM][${BASE58}]{33})`],
  'Bitcoin Cash': ['q', BECH32, 41, `(bitcoincash:)?[qp][${BECH32}]{41}`],
  Dogecoin: ['D', BASE58, 33],
  Ripple: ['r', BASE58, 33, `r[${BASE58}]{24,34}`],
  Stellar: ['G', BASE32, 55, `(G[${BASE32}]{55}|M[${BASE32}]{68})`],
  Cardano: ['addr1', BECH32, 98, `addr1[${BECH32}]{53,98}`],
  Polkadot: ['1', BASE58, 47, `1[${BASE58}]{45,47}`],
  Kusama: ['F', BASE58, 46, `[C-J][${BASE58}]{46}`],
  Bittensor: ['5', BASE58, 47],
  Monero: ['4', BASE58, 94, `[48][${BASE58}]{94,105}`],
  Zcash: ['t1', BASE58, 33, `(t[13][${BASE58}]{33}|(zs|u)1[${BECH32}]{75,200})`],
  Cosmos: ['cosmos1', BECH32, 38],
  Celestia: ['celestia1', BECH32, 38],
  Injective: ['inj1', BECH32, 38],
  Algorand: ['', BASE32, 58],
  Filecoin: ['f1', BASE32.toLowerCase(), 39, 'f[0-4][0-9a-z]{5,84}'],
  'NEAR Protocol': ['', HEX, 64, '([0-9a-f]{64}|[0-9a-z_.-]{2,59}\\.near)'],
  Sui: ['0x', HEX, 64],
  Aptos: ['0x', HEX, 64],
  Flow: ['0x', HEX, 16],
  Tron: TRON,
  TRON,
  Solana: SOLANA,
  Bonk: SOLANA,
  dogwifhat: SOLANA,
}

const formOf = (network = '') => FORMS[network] ?? ETHEREUM

/** What the addresses of a network look like. */
export function patternOf(network: string): string {
  const [start, digits, length, pattern = `${start}[${digits}]{${length}}`] = formOf(network)
  return pattern
}

/** Looks like an address of its network, but nobody has its key. */
export function createAddress(network?: string): string {
  const [start, digits, length] = formOf(network)
  return start + Array.from(randomBytes(length), byte => digits[byte % digits.length]).join('')
}
