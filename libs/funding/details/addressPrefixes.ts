/** What the text of a payment for an asset may begin with, before a colon: "bitcoin:bc1…". */
export const ASSET_ADDRESS_PREFIX: Readonly<Record<string, string | undefined>> = {
  XBT: 'bitcoin',
  BCH: 'bitcoincash',
  LTC: 'litecoin',
  XDG: 'dogecoin',
  DASH: 'dash',
  ZEC: 'zcash',
  XMR: 'monero',
  ETH: 'ethereum',
  XRP: 'ripple',
  XLM: 'stellar',
  SOL: 'solana',
  ADA: 'cardano',
  DOT: 'polkadot',
  TRX: 'tron',
}
