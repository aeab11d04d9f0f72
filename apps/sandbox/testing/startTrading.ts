import { NumberValue } from '@veltra/framework/NumberValue'
import { createSandbox } from '../createSandbox'
import { createUser } from './createUser'

// Tests compare what they look at.
// oxlint-disable-next-line typescript/no-explicit-any
type Record = { [field: string]: any }

/** An exchange whose time and bitcoin price stand still until the test moves them, and somebody who trades there. */
export async function startTrading() {
  let time = Date.UTC(2026, 4, 20, 9, 30)
  const sandbox = await createSandbox({ now: () => time })
  const maya = await createUser(sandbox, 'maya')
  sandbox.setFaults({ prices: { 'BTC/USD': 50_000 } })
  return {
    sandbox,
    maya,
    place: (order: object) => maya.ask('POST', '/orders', { fee_in_quote: true, ...order }, 'trade'),
    wait(seconds: number) {
      time += seconds * 1000
    },
    /** Moves the market and lets a few seconds pass. */
    moveTo(price: number, seconds = 5) {
      time += 1000
      sandbox.setFaults({ prices: { 'BTC/USD': price } })
      time += seconds * 1000
    },
    async held(asset: string) {
      const { result } = await maya.get('/account/balance')
      return new NumberValue(result.find((it: Record) => it.asset === asset)?.balance ?? 0)
    },
    openOrders: async (): Promise<Record[]> =>
      (await maya.get('/orders/open?preferred_asset_name=new')).result,
    lastClosed: async (): Promise<Record> => (await maya.get('/orders/history')).result.closed[0],
    /** Those in bitcoin. */
    positions: async (query = ''): Promise<Record[]> =>
      (await maya.get(`/positions?preferred_asset_name=new&${query}`)).result.filter(
        ({ pair }: Record) => pair === 'BTC/USD',
      ),
  }
}
