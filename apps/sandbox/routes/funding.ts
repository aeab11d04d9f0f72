import type { ListedAsset } from '../market/assets'
import { signedIn } from '../http/route'

/** Networks on which a coin travels, where that isn't a chain of its own. */
const NETWORKS: Record<string, string[]> = {
  USDT: ['Ethereum', 'Tron', 'Solana'],
  USDC: ['Ethereum', 'Solana', 'Arbitrum One'],
  DAI: ['Ethereum'],
  XBT: ['Bitcoin'],
}

const BANK_TRANSFERS: Record<string, string> = { EUR: 'SEPA', GBP: 'Faster Payments', USD: 'Wire transfer' }

function depositMethodsOf(asset: ListedAsset, index: number) {
  const names = asset.isFiat
    ? [BANK_TRANSFERS[asset.code] ?? 'Bank transfer']
    : (NETWORKS[asset.code] ?? [asset.name])
  return names.map((name, variant) => ({
    id: String(100 + index * 10 + variant),
    name: names.length > 1 ? `${asset.name} (${name})` : name,
    asset: asset.code,
    type: asset.isFiat ? 'bank' : 'crypto',
    sort_weight: names.length - variant,
    limits: {
      asset: asset.code,
      minimum: String(Number(((asset.isFiat ? 10 : 2) / asset.usd).toPrecision(1))),
      maximum: null,
    },
    information: [],
    needs_activation: false,
    ...(asset.isFiat ? {} : { deposit_network_info: { network: name } }),
  }))
}

export const fundingRoutes = [
  signedIn.get('/deposits/methods', ({ exchange, query }) =>
    exchange.market.assets
      .flatMap(depositMethodsOf)
      .filter(method => method.asset === (query.asset ?? method.asset)),
  ),
]
