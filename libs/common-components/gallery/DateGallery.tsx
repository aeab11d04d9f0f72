/*
 * Shows the date field empty, filled and with an error, each holding its own date so that it can
 * be changed.
 */
import { useState } from 'react'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Layout } from '@veltra/design/layout'
import { DateInput, type DateInputProps } from '../date-input'

/**
 * The given date is only the start; afterwards the state decides. Months count from 0, so (1994,
 * 4, 17) is 17 May.
 */
const Field = ({ date: initial, ...props }: Omit<DateInputProps, 'onChange'>) => {
  const [date, setDate] = useState(initial)
  return <DateInput {...props} date={date} onChange={setDate} />
}

export const DateGallery = () => (
  <Specimens title="empty, chosen, error">
    <Layout flex gap={3}>
      <Field label="Date of birth" initialDate={new Date(2006, 0, 1)} />
      <Field label="Date of birth" date={new Date(1994, 4, 17)} maxDate={new Date(2008, 0, 1)} />
      <Field
        label="Date of birth"
        date={new Date(2015, 0, 2)}
        error="You have to be at least 18 years old."
      />
    </Layout>
  </Specimens>
)
