export { Poller } from './Poller'
export { startInvoking, stopInvoking } from '@veltra/app-shared/polling/startInvoking'
export { useDataFetching, type DataFetchingOptions } from './useDataFetching'
export { useIsLoadingFirstTime } from './useIsLoadingFirstTime'
