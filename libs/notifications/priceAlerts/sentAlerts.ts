import type { AlertId, MarketAlertTrigger } from '@veltra/api/operations/alertRecords'
import { createSentSettings } from '@veltra/api/sentSettings'

type Triggers = readonly MarketAlertTrigger[]

/** What the user has created, changed or deleted, while the exchange's lists may still show how it was before. */
export const createSentAlerts = (now?: () => number) => {
  /** By id; null for what is deleted. */
  const sent = createSentSettings<Readonly<Record<string, MarketAlertTrigger | null>>>(now, 'sentPriceAlerts')
  return {
    keep: (alert: MarketAlertTrigger) => sent.keep({ [alert.id]: alert }),
    keepDeleted: (ids: readonly AlertId[]) => sent.keep(Object.fromEntries(ids.map(id => [id, null]))),
    /** Call it as a read begins. What it gives corrects the list; alerts that this lacks are added if they belong to it. */
    beginRead: () => {
      const correct = sent.beginRead()
      return (items: Triggers, isOfList: (alert: MarketAlertTrigger) => boolean): Triggers => {
        const standing = correct({})
        const listed = new Set(items.map(({ id }) => String(id)))
        const missing = Object.values(standing).filter(
          alert => alert && !listed.has(String(alert.id)) && isOfList(alert),
        )
        const shown = items.map(alert => (String(alert.id) in standing ? standing[alert.id] : alert))
        return [...missing, ...shown].filter(alert => !!alert)
      }
    },
  }
}

export type SentAlerts = ReturnType<typeof createSentAlerts>
