/*
 * Wraps the shared date field for a date of birth, passing a start date 20 years back and a lower
 * limit 120 years back. The caller keeps the date and judges it; a null date shows no error, even
 * when isDateValid is false.
 */
import { subYears } from 'date-fns'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { DateInput } from '@veltra/common-components/date-input'

interface OnboardingDateInputProps {
  date: Date | null
  onChange: (date: Date) => void
  label: string
  isDateValid: boolean
}

const LIKELY_AGE = 20
/** Nobody was born in the year 91, as browsers read two digits. */
const GREATEST_AGE = 120

/** Asks for a date of birth. */
export const OnboardingDateInput = ({ date, onChange, label, isDateValid }: OnboardingDateInputProps) => {
  const { t } = useTranslation()
  // Read once on mount, so both limits stay the same between renders.
  const [now] = useState(() => new Date())
  return (
    <DateInput
      date={date}
      onChange={onChange}
      label={label}
      initialDate={subYears(now, LIKELY_AGE)}
      minDate={subYears(now, GREATEST_AGE)}
      error={date && !isDateValid ? t('ONBOARDING.DATE_OF_BIRTH.NOTE') : undefined}
      testID="dateOfBirth"
    />
  )
}
