/*
 * Shows the progress bar and the pie at fixed values, plus one bar that is moved by a button. The
 * pie's values include both ends and their neighbourhood, 0, 5, 99 and 100, where rounding or a
 * full circle is easiest to get wrong.
 */
import { useState } from 'react'
import { Button } from '../button'
import { Layout } from '../layout'
import { ProgressBar, ProgressPie } from '../progress'
import { color } from '../tokens/colors'
import { Specimens } from './Specimens'

const { green, purple } = color

/**
 * Starts at 1 of 4, then goes 2, 3, 4, 0 and round again, so the empty and the full bar both come
 * up. The 4 in the handler must match max.
 */
const Steps = () => {
  const [step, setStep] = useState(1)
  return (
    <Layout flex gap={4}>
      <ProgressBar value={step} max={4} accessibilityLabel="Step" />
      <Button
        size="xs"
        emphasis="medium"
        alignSelf="start"
        text="Next step"
        onPress={() => setStep(step < 4 ? step + 1 : 0)}
      />
    </Layout>
  )
}

export const ProgressGallery = () => (
  <>
    <Specimens title="bar">
      <Steps />
    </Specimens>
    <Specimens title="colours">
      <Layout flex gap={4}>
        <ProgressBar value={66} color={green[300]} accessibilityLabel="Uploaded" />
        <ProgressBar value={66} color={[purple[500], green[200]]} accessibilityLabel="Uploaded" />
      </Layout>
    </Specimens>
    <Specimens title="pie">
      {[0, 5, 25, 50, 99, 100].map(value => (
        <ProgressPie key={value} value={value} accessibilityLabel="Filled" />
      ))}
      <ProgressPie value={70} color={green[300]} accessibilityLabel="Filled" />
    </Specimens>
  </>
)
