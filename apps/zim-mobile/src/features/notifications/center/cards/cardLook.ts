import { isSameDay } from 'date-fns'
import type { i18n } from 'i18next'
import * as icons from '@veltra/design/icons'
import { Badge } from '@veltra/design/icons/Badge'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import type { ContentCard } from '@veltra/platform/customerMessaging'

const TONES = ['primary', 'neutral', 'positive', 'negative', 'warning'] as const
type Tone = (typeof TONES)[number]

export const isTone = (value: unknown): value is Tone => TONES.includes(value as Tone)

const capitalize = (name: string) => name.charAt(0).toUpperCase() + name.slice(1).toLowerCase()

const ICONS: Readonly<Record<string, IconComponent>> = icons

/** The messaging service leaves the case of its values to whoever writes them. */
export const getCardLook = ({ extras = {} }: ContentCard) => {
  const { tone, icon = '' } = Object.fromEntries(
    Object.entries(extras).map(([key, value]) => [key.toLowerCase(), value]),
  )
  const name = capitalize(icon)
  const wanted = tone?.toLowerCase()
  return {
    tone: isTone(wanted) ? wanted : 'primary',
    icon: (Object.hasOwn(ICONS, name) && ICONS[name]) || Badge,
  }
}

const DAY: Intl.DateTimeFormatOptions = { month: 'short', day: 'numeric' }

/** Takes seconds since the epoch. */
export const getFormattedCreatedAt = (created: number, today: number, { t, language }: i18n) => {
  const date = new Date(created * 1000)
  return isSameDay(date, today) ? t('Shared.today') : date.toLocaleDateString(language, DAY)
}
