import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker'
import { isAndroid } from './os'

export type DateRange = { minDate?: Date; maxDate?: Date }

export type DateWheelProps = DateRange & {
  date: Date
  /** Asks for the time of the day, too. */
  hasTime?: boolean
  /** Without a date while what is typed is none, or none of the range. */
  onChange: (date?: Date) => void
  /** For the Enter key, which browsers send. */
  onSubmit?: () => void
  /** A language tag, such as "en-GB". */
  locale: string
  theme: 'light' | 'dark'
  /** For browsers, whose field would look foreign otherwise. */
  fontFamily: string | undefined
  accessibilityLabel: string
}

/** The system's control for a date, to be placed in a dialog of the app. */
export const DateWheel = ({
  date,
  hasTime = false,
  onChange,
  minDate,
  maxDate,
  locale,
  theme,
  accessibilityLabel,
}: DateWheelProps) => (
  <DateTimePicker
    mode={hasTime ? 'datetime' : 'date'}
    display="spinner"
    value={date}
    minimumDate={minDate}
    maximumDate={maxDate}
    locale={locale}
    themeVariant={theme}
    onValueChange={(_event, next) => onChange(next)}
    accessibilityLabel={accessibilityLabel}
  />
)

type DateDialogRequest = DateRange & { date: Date; hasTime?: boolean; onConfirm: (date: Date) => void }

const openAndroidDialog = ({ date, hasTime = false, minDate, maxDate, onConfirm }: DateDialogRequest) =>
  DateTimePickerAndroid.open({
    mode: 'date',
    value: date,
    minimumDate: minDate,
    maximumDate: maxDate,
    onValueChange: (_event, day) => {
      if (!hasTime) return onConfirm(day)
      DateTimePickerAndroid.open({
        mode: 'time',
        value: day,
        onValueChange: (_timeEvent, moment) => onConfirm(moment),
      })
    },
  })

/** Opens the system's own dialog for a date, where there is one. */
export const openDateDialog = isAndroid ? openAndroidDialog : undefined
