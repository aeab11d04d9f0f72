/*
 * Shows Slider with snap points, with a fine step, set from outside and disabled. The label
 * functions turn the number into the text shown, and the settable one is driven through its ref
 * rather than through props.
 */
import { useRef } from 'react'
import { Button } from '../button'
import { Layout } from '../layout'
import { Slider, type SliderRef } from '../slider'
import { Specimens } from './Specimens'

/**
 * The limit is tested before rounding: 99.6 reads '100%', but 100.4 reads '>100%'.
 */
const toPercent = (value: number) => (value > 100 ? '>100%' : `${Math.round(value)}%`)
/**
 * One fixed decimal matches the step of 0.1 and hides floating-point residue, so
 * 1.2000000000000002 reads '1.2X'.
 */
const toLeverage = (value: number) => `${value.toFixed(1)}X`

/**
 * The buttons call setValue on the slider's handle and hold no value here. The last one passes
 * 101, above the slider's max of 100, and toPercent labels it '>100%'.
 */
const Settable = () => {
  const slider = useRef<SliderRef>(null)
  return (
    <Layout flex gap={4}>
      <Slider ref={slider} min={0} max={100} step={1} label={toPercent} accessibilityLabel="Amount" />
      <Layout horizontal gap={3}>
        {[0, 40, 101].map(value => (
          <Button
            key={value}
            size="xs"
            emphasis="medium"
            text={toPercent(value)}
            onPress={() => slider.current?.setValue(value)}
          />
        ))}
      </Layout>
    </Layout>
  )
}

export const SliderGallery = () => (
  <>
    <Specimens title="snap points">
      <Layout flex>
        <Slider
          min={0}
          max={100}
          step={1}
          initialValue={40}
          numberOfSnapPoints={5}
          label={toPercent}
          accessibilityLabel="Amount"
        />
      </Layout>
    </Specimens>
    <Specimens title="step 0.1">
      <Layout flex>
        <Slider
          min={1}
          max={50}
          step={0.1}
          numberOfSnapPoints={5}
          label={toLeverage}
          accessibilityLabel="Leverage"
        />
      </Layout>
    </Specimens>
    <Specimens title="set through its ref">
      <Settable />
    </Specimens>
    <Specimens title="disabled">
      <Layout flex>
        <Slider initialValue={0.6} numberOfSnapPoints={5} disabled accessibilityLabel="Share" />
      </Layout>
    </Specimens>
  </>
)
