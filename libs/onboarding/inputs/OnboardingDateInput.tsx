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

/** Asks for a date of birth. */
export const OnboardingDateInput = ({ date, onChange, label, isDateValid }: OnboardingDateInputProps) => {
  const { t } = useTranslation()
  const [initialDate] = useState(() => subYears(new Date(), LIKELY_AGE))
  return (
    <DateInput
      date={date}
      onChange={onChange}
      label={label}
      initialDate={initialDate}
      error={date && !isDateValid ? t('ONBOARDING.DATE_OF_BIRTH.NOTE') : undefined}
      testID="dateOfBirth"
    />
  )
}
