/*
 * Shows animated numbers in their two styles and three alignments. All of them get the same value
 * and formatter, so one press on a button makes every specimen change together and their movements
 * can be compared.
 */
import { useState } from 'react'
import { Button } from '@veltra/design/button'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Layout } from '@veltra/design/layout'
import { AnimatedFormattedNumber, AnimatedFormattedNumberVDS } from '../animated-numbers'

/**
 * Created once, outside the component, so that each render hands on the same instance.
 */
const formatter = new Intl.NumberFormat('en', { style: 'currency', currency: 'USD' })

export const AnimatedNumberGallery = () => {
  // A press up takes 12,482.16 to 12,489.47, one down to 12,241.66, which covers both directions
  // of change.
  const [value, setValue] = useState(12_482.16)
  const number = { value, formatter }
  return (
    <>
      <Layout horizontal gap={3}>
        <Button size="xs" emphasis="medium" text="+7.31" onPress={() => setValue(value + 7.31)} />
        <Button size="xs" emphasis="medium" text="-240.5" onPress={() => setValue(value - 240.5)} />
      </Layout>
      <Specimens title="design system">
        <AnimatedFormattedNumberVDS {...number} type="heading1" />
        <AnimatedFormattedNumberVDS {...number} tone="neutral" isApprox noFadeColor />
      </Specimens>
      <Specimens title="legacy">
        <AnimatedFormattedNumber {...number} />
        <AnimatedFormattedNumber {...number} type="caption2" />
      </Specimens>
      {(['left', 'center', 'right'] as const).map(align => (
        <Specimens key={align} title={`align ${align}`}>
          <Layout flex>
            <AnimatedFormattedNumberVDS {...number} align={align} />
          </Layout>
        </Specimens>
      ))}
    </>
  )
}
