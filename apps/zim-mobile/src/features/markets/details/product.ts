/** How analytics call a kind of market. */
export const getProduct = (isFutures: boolean) => (isFutures ? 'futures' : 'spotMargin')
