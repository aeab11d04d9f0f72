/*
 * Turns the configured default polling interval into a number of milliseconds.
 */
import { config } from '../config'

export const getPollingInterval = () => Number(config.DEFAULT_POLLING_INTERVAL_MS)
