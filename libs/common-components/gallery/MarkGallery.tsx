import { useState } from 'react'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { PayPalSvg, PlaidSvg, PoweredByPlaid } from '../brand-marks'
import { CountDown } from '../CountDown'

const nothing = () => undefined

export const MarkGallery = () => {
  const [inTwoMinutes] = useState(() => Date.now() + 120_000)
  return (
    <>
      <Specimens title="marks of partners">
        <PayPalSvg />
        <PayPalSvg size={56} />
        <PlaidSvg />
        <PoweredByPlaid onPress={nothing} />
      </Specimens>
      <Specimens title="countdown">
        <CountDown expirationTimestampInMs={inTwoMinutes} onExpired={nothing} />
      </Specimens>
    </>
  )
}
