export { Poller } from './Poller'
export { startInvoking, stopInvoking } from './startInvoking'
export { useDataFetching, type DataFetchingOptions } from './useDataFetching'
export { useIsLoadingFirstTime } from './useIsLoadingFirstTime'
