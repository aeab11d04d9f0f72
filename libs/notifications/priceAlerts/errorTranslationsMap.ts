/** In place of a code when nobody knows whether the exchange got the request. */
export const ALERT_UNCONFIRMED = 'alert-unconfirmed'

const KEYS: Readonly<Record<string, string | undefined>> = {
  'duplicate-alert-trigger': 'priceAlerts.error.duplicateAlert',
  'too-many-alert-triggers': 'priceAlerts.error.alertLimitReached',
  [ALERT_UNCONFIRMED]: 'priceAlerts.error.unconfirmed',
}

/** The text for a code of the exchange, which may also come as words: "Duplicate alert trigger". */
export const errorTranslationsMap = (code?: string | null) =>
  code ? (KEYS[code.toLowerCase().replaceAll(/\s+/g, '-')] ?? 'priceAlerts.error.default') : undefined
