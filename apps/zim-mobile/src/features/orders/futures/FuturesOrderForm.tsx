import { Divider } from '@veltra/design/divider'
import { PriceInputs } from './inputs/PriceInputs'
import { AvailableMargin } from './rows/AvailableMargin'
import { ExistingPosition } from './rows/ExistingPosition'
import { IsolatePosition } from './rows/IsolatePosition'
import { Leverage } from './rows/Leverage'
import { PostOnly } from './rows/PostOnly'
import { ReduceOnly } from './rows/ReduceOnly'
import { RequiredMargin } from './rows/RequiredMargin'
import { TimeInForceSelector } from './rows/TimeInForceSelector'
import { TriggerSignal } from './rows/TriggerSignal'

export interface FuturesMarket {
  base: string
  quote: string
  /** The symbol of the contract. */
  instrument: string
}

/** What the order ticket shows between its header and its footer for a futures market. */
export const FuturesOrderForm = ({ base, quote, instrument }: FuturesMarket) => (
  <>
    <PriceInputs base={base} quote={quote} />
    <AvailableMargin quote={quote} />
    <RequiredMargin quote={quote} />
    <IsolatePosition />
    <Leverage base={base} quote={quote} instrument={instrument} />
    <Divider spacingVertical={3} />
    <ExistingPosition instrument={instrument} />
    <TimeInForceSelector />
    <ReduceOnly />
    <PostOnly />
    <TriggerSignal />
  </>
)
