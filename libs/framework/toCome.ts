/**
 * Marks the stand-in for something that is still to come. `npm run to-come` lists them all, so that whoever builds the
 * real thing finds every place that waits for it.
 *
 *   export const openOrdersSelector: Selector<readonly Order[]> = toCome('Open orders', () => EMPTY_ARRAY)
 */
export const toCome = <StandIn>(_what: string, standIn: StandIn): StandIn => standIn
