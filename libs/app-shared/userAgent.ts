import { device } from '@veltra/platform/device'
import { config } from './config'

const describeApp = () => {
  const { version, buildNumber, manufacturer, systemName, systemVersion } = device
  return `${config.VELTRA_USER_AGENT}/${version}.${buildNumber} (${manufacturer} ${systemName} ${systemVersion})`
}

export const USER_AGENT = config.VELTRA_USER_AGENT_OVERRIDE || describeApp()
