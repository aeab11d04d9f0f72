import { useEffect, useRef, type CSSProperties } from 'react'
import type { DateWheelProps } from './datePicker'

export type { DateRange, DateWheelProps } from './datePicker'

const DAY_LENGTH = 'YYYY-MM-DD'.length
const MINUTE_LENGTH = 'YYYY-MM-DDThh:mm'.length

/** In the user's own time zone; the ISO text has it in Greenwich's. */
const toLocalText = (length: number, date?: Date) =>
  date && new Date(date.getTime() - date.getTimezoneOffset() * 60_000).toISOString().slice(0, length)

/** The browser's own field, in which a date can be typed or picked from a calendar. */
export const DateWheel = ({
  date,
  hasTime = false,
  onChange,
  onSubmit,
  minDate,
  maxDate,
  locale,
  theme,
  fontFamily,
  accessibilityLabel,
}: DateWheelProps) => {
  const input = useRef<HTMLInputElement>(null)
  const toText = (value?: Date) => toLocalText(hasTime ? MINUTE_LENGTH : DAY_LENGTH, value)
  useEffect(() => {
    // The dialog around it first notes where the focus has to return to.
    const frame = requestAnimationFrame(() => input.current?.focus())
    return () => cancelAnimationFrame(frame)
  }, [])
  return (
    <input
      ref={input}
      type={hasTime ? 'datetime-local' : 'date'}
      required
      defaultValue={toText(date)}
      min={toText(minDate)}
      max={toText(maxDate)}
      lang={locale}
      aria-label={accessibilityLabel}
      onChange={({ target }) =>
        onChange(
          target.validity.valid ? new Date(hasTime ? target.value : `${target.value}T00:00:00`) : undefined,
        )
      }
      onKeyDown={event => event.key === 'Enter' && !event.repeat && onSubmit?.()}
      style={{ ...FIELD, colorScheme: theme, fontFamily }}
    />
  )
}

/** No browser has a dialog of its own for a date. */
export const openDateDialog = undefined

const FIELD: CSSProperties = {
  boxSizing: 'border-box',
  width: '100%',
  minHeight: 56,
  padding: '0 12px',
  border: 0,
  borderRadius: 12,
  // These follow the colour scheme.
  color: 'CanvasText',
  background: 'color-mix(in srgb, CanvasText 8%, transparent)',
  fontSize: 16,
  fontWeight: 500,
}
