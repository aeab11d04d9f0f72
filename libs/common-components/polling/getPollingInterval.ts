import { config } from '@veltra/app-shared/config'

export const getPollingInterval = () => Number(config.DEFAULT_POLLING_INTERVAL_MS)
