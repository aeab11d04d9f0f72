import { logService } from './serviceLog'

/** The service that tells fraud by what users do. */
export const fraudDetection = {
  setUserId: (userId: string) => logService('fraudDetection', 'setUserId', { userId }),
  unsetUserId: () => logService('fraudDetection', 'unsetUserId'),
}
