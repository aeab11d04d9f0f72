import { errorReporting } from '@veltra/platform/errorReporting'

const FIVE_MINUTES = 300

interface Claims {
  /** Seconds since the epoch. */
  iat?: number
  exp?: number
}

const readClaims = (jwt: string): Claims => {
  const [, claims = ''] = jwt.split('.')
  return JSON.parse(atob(claims.replaceAll('-', '+').replaceAll('_', '/')))
}

/** Reports a token that is about to expire, as it seems to when the device's clock is wrong. Fails if it is none. */
export const checkChatToken = (jwt: string, now = Date.now()) => {
  const { iat, exp } = readClaims(jwt)
  const currTime = Math.round(now / 1000)
  if (exp === undefined || exp - FIVE_MINUTES >= currTime) return
  errorReporting.captureMessage('Either JWT token or device time is incorrect.', {
    level: 'error',
    extra: { exp, iat, currTime },
  })
}
