import type { RootState } from '@veltra/framework/state'

export const FuturesServiceHealth = {
  operational: 'operational',
  degraded: 'degraded',
  maintenance: 'maintenance',
  offline: 'offline',
} as const

export type FuturesServiceHealth = keyof typeof FuturesServiceHealth

/** How each service of the futures venue is. It may tell of more services than these. */
export type FuturesStatus = Readonly<
  Record<'auth' | 'chart' | 'trade' | 'tradeWebsocket', FuturesServiceHealth>
>

/** Nobody can trade without them. */
const MANDATORY = new Set(['trade', 'tradeWebsocket', 'auth'])

/** One word for the whole venue. */
export const getFuturesOverallStatus = (status: FuturesStatus): FuturesServiceHealth => {
  if (status.trade === 'maintenance') return 'maintenance'
  const services = Object.entries(status)
  const mandatory = services.filter(([name]) => MANDATORY.has(name)).map(([, health]) => health)
  if (mandatory.includes('offline')) return 'offline'
  const isImpaired = services.some(([, health]) => health === 'degraded' || health === 'offline')
  return isImpaired ? 'degraded' : 'operational'
}

export const futuresStatusSelector = ({ futures }: RootState) => futures.status

export const futuresOverallStatusSelector = (state: RootState) =>
  getFuturesOverallStatus(futuresStatusSelector(state))
