/*
 * Shows the caller's date in a read-only field within a button, and opens a picker when that is
 * pressed. Where the platform offers `openDateDialog`, that does the whole job and reports to
 * `onChange` itself; elsewhere the state here mounts a `DateDialog`. The date is never kept here,
 * so a new one shows only once the caller passes it back as `date`.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useSelector } from 'react-redux'
import { localeSelector } from '@veltra/app-shared/appShared/selectors'
import { TextInput, type TextInputProps } from '@veltra/design/input'
import { Touchable } from '@veltra/design/touchable'
import { openDateDialog, type DateRange } from '@veltra/platform/datePicker'
import { DateDialog } from './DateDialog'

export type DateInputProps = DateRange &
  Pick<TextInputProps, 'label' | 'error' | 'testID'> & {
    date?: Date | null
    onChange: (date: Date) => void
    /** What the picker shows first while there is neither a date nor a latest one. */
    initialDate?: Date
  }

/** Shows a date, and asks for another when pressed. */
export const DateInput = ({
  date = null,
  onChange,
  label,
  error,
  initialDate,
  minDate,
  maxDate,
  testID,
}: DateInputProps) => {
  const { t } = useTranslation()
  const locale = useSelector(localeSelector)
  // Serves both as the flag that mounts the dialog and as the date it starts with; undefined means
  // closed.
  const [opened, setOpened] = useState<Date>()

  // Without a date this is undefined, which drops it from the button's spoken label and leaves the
  // field empty.
  const text = date ? t('DATE_MED', { val: date }) : undefined
  const open = () => {
    // The first one present wins: with no date, a `maxDate` in 2008 and an `initialDate` in 1950,
    // the picker opens in 2008. Today is the last resort.
    const first = date ?? maxDate ?? initialDate ?? new Date()
    if (openDateDialog) openDateDialog({ date: first, minDate, maxDate, onConfirm: onChange })
    else setOpened(first)
  }
  const close = () => setOpened(undefined)

  return (
    <>
      <Touchable
        accessible
        holdsControls
        onPress={open}
        accessibilityRole="button"
        accessibilityLabel={[label, text, typeof error === 'string' && error].filter(Boolean).join(', ')}
        activeOpacity={0.6}
        testID={testID}
      >
        {/* The field only shows the date: presses, keys and screen readers reach the button around it. */}
        <View style={PASSIVE} aria-hidden>
          <TextInput
            zimDirection="horizontal"
            readOnly
            label={label}
            error={error}
            value={text ?? ''}
            tabIndex={-1}
          />
        </View>
      </Touchable>
      {opened && (
        <DateDialog
          date={opened}
          title={label}
          locale={locale}
          minDate={minDate}
          maxDate={maxDate}
          onCancel={close}
          onConfirm={next => {
            // Unmounting the dialog discards what was picked in it, so the next press starts from
            // the date the caller holds by then.
            close()
            onChange(next)
          }}
        />
      )}
    </>
  )
}

/**
 * One object shared by all renders. It may stand below the component because it is read only when
 * that renders, after the module has loaded.
 */
const PASSIVE = { pointerEvents: 'none' } as const
