/*
 * Combines the provider, the gesture view and the parts of a chart under one name. The parts are
 * attached to the wrapper function itself, so one import brings them all. Parts such as the label
 * and the bars read the provider's context and belong inside the wrapper.
 */
import { BarChart } from './BarChart'
import { ChartGestureHandlers, type ChartGestureHandlersProps } from './ChartGestureHandlers'
import { ChartHighLow } from './ChartHighLow'
import { ChartInteractionsProvider, type ChartInteractionsProviderProps } from './ChartInteractionsProvider'
import { ChartLabel } from './ChartLabel'
import { ChartLine } from './ChartLine'
import { ChartPointer } from './ChartPoint'
import { ScrubberChart } from './ScrubberChart'

export type ChartInteractionsProps = ChartInteractionsProviderProps & ChartGestureHandlersProps

/**
 * The two interaction callbacks go to the gesture view, the other props to the provider. The
 * gesture view has to be inside the provider, since it takes its gestures and `isActive` from the
 * context.
 */
const Wrapper = ({ onInteractionStart, onInteractionEnd, children, ...props }: ChartInteractionsProps) => (
  <ChartInteractionsProvider {...props}>
    <ChartGestureHandlers onInteractionStart={onInteractionStart} onInteractionEnd={onInteractionEnd}>
      {children}
    </ChartGestureHandlers>
  </ChartInteractionsProvider>
)

/**
 * A small chart that a finger scrubs, made of the parts that it needs:
 *
 *   <ChartInteractions data={entries}>
 *     <ChartInteractions.ScrubberChart hasGradient />
 *     <ChartInteractions.Line />
 *     <ChartInteractions.Label />
 *   </ChartInteractions>
 */
export const ChartInteractions = Object.assign(Wrapper, {
  Line: ChartLine,
  Pointer: ChartPointer,
  Label: ChartLabel,
  HighLow: ChartHighLow,
  ScrubberChart,
  BarChart,
})
