import type { Books } from '../accounts/books'
import type { Method } from './methods'

/** Seconds that a bank needs, and a block of a chain. */
const BANK_TRAVEL = 15
const BLOCK = 3

export type Transfer = {
  reference_id: string
  /** By which the chain knows it. */
  hash?: string
  kind: 'deposit' | 'withdrawal' | 'transfer'
  asset: string
  method: string
  network?: string
  /** What was sent to the exchange, or arrives from it. */
  amount: string
  fee: string
  /** What it was worth when it began. */
  dollars: number
  /** Seconds since the epoch. */
  time: number
  /** When it arrives. */
  due: number
  /** "Initial": it waits for the user's answer to a mail. */
  status: 'Initial' | 'Pending' | 'Success' | 'Failure'
  properties: string[]
  info?: unknown
}

/** Coins have to be confirmed by so many blocks. */
export const travelOf = ({ network }: Pick<Method, 'network'>) =>
  network ? network.confirmations * BLOCK : BANK_TRAVEL

/** What came and went before the sandbox was opened. */
export const readPast = (
  { entries }: Books,
  methods: Method[],
  dollarsOf: (asset: string, time: number) => number,
): Transfer[] =>
  entries.flatMap(({ ref_id, type, asset, amount, time }) => {
    if (type !== 'deposit' && type !== 'transfer') return []
    const usual = methods.find(method => method.asset.code === asset)?.name ?? ''
    return {
      reference_id: ref_id,
      kind: type,
      asset,
      method: type === 'deposit' ? usual : 'futures',
      amount: amount.replace('-', ''),
      fee: '0',
      dollars: Math.abs(Number(amount)) * dollarsOf(asset, time),
      time,
      due: time,
      status: 'Success',
      properties: [],
    }
  })
