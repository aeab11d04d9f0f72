/** The networks with a symbol, by image name: their colour and the symbol, which is mostly that of their coin. */
const NETWORKS: Record<string, { color: string; symbol: string }> = {
  algorand: { color: '#3C4A57', symbol: 'algo' },
  aptos: { color: '#2DA88A', symbol: 'apt' },
  arbitrum_one: { color: '#28A0F0', symbol: 'arb' },
  avalanche_c_chain: { color: '#E84142', symbol: 'avax' },
  bitcoin: { color: '#F7931A', symbol: 'xbt' },
  bitcoin_cash: { color: '#0AC18E', symbol: 'bch' },
  bnb_smart_chain: { color: '#D9A400', symbol: 'bnb' },
  cardano: { color: '#0033AD', symbol: 'ada' },
  cosmos: { color: '#5064FB', symbol: 'atom' },
  dogecoin: { color: '#C2A633', symbol: 'xdg' },
  ethereum: { color: '#627EEA', symbol: 'eth' },
  ethereum_classic: { color: '#328332', symbol: 'etc' },
  filecoin: { color: '#0090FF', symbol: 'fil' },
  lightning: { color: '#792EE5', symbol: 'lightning' },
  litecoin: { color: '#345D9D', symbol: 'ltc' },
  near: { color: '#00A87A', symbol: 'near' },
  optimism: { color: '#FF0420', symbol: 'op' },
  polkadot: { color: '#E6007A', symbol: 'dot' },
  polygon: { color: '#8247E5', symbol: 'pol' },
  solana: { color: '#9945FF', symbol: 'sol' },
  stellar: { color: '#3E1BDB', symbol: 'xlm' },
  sui: { color: '#4DA2FF', symbol: 'sui' },
  tezos: { color: '#2C7DF7', symbol: 'xtz' },
  ton: { color: '#0098EA', symbol: 'ton' },
  tron: { color: '#EA0029', symbol: 'trx' },
  xrp_ledger: { color: '#4A5A68', symbol: 'xrp' },
}

/** Turns a network's name into that of its image: "Arbitrum One" into "arbitrum_one". */
export const toNetworkImage = (name: string) => name.toLowerCase().replace(/[^a-z0-9]+/g, '_')

export const networkSymbol = (image: string) => NETWORKS[image]?.symbol

/** By image name. */
export const NETWORK_COLORS: Readonly<Record<string, string>> = Object.fromEntries(
  Object.entries(NETWORKS).map(([image, { color }]) => [image, color]),
)
