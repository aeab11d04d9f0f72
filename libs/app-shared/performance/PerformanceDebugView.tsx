/*
 * Listens for the `ui.<name>.<step>` measures of one screen and adds each to a line of text, whose
 * test ID ends in the last step added.
 */
import { useLayoutEffect, useState } from 'react'
import { StyleSheet, Text } from 'react-native'

type Measure = readonly [step: string, duration: number]

/** Shows a tester, and a test on a phone, how long the screen took. */
export const PerformanceDebugView = ({ name }: { name: string }) => {
  const [measures, setMeasures] = useState<readonly Measure[]>([])

  // A layout effect runs before the passive effects in which `TimeToRender` measures. Observing
  // later would miss those entries, because earlier ones aren't asked for.
  useLayoutEffect(() => {
    const prefix = `ui.${name}.`
    const observer = new PerformanceObserver(list => {
      const own = list
        .getEntries()
        .filter(entry => entry.name.startsWith(prefix))
        .sort((first, second) => second.startTime - first.startTime)
        .map(entry => [entry.name.slice(prefix.length), entry.duration] as const)
      if (own.length > 0) setMeasures(before => [...before, ...own])
    })
    observer.observe({ type: 'measure' })
    return () => observer.disconnect()
  }, [name])

  // Until a measure arrives the ID reads, for example, "performanceHome.pending".
  const lastStep = measures.at(-1)?.[0] ?? 'pending'
  return (
    <Text testID={`performance${name}.${lastStep}`} style={styles.text}>
      {measures.map(([step, duration]) => `${step}: ${duration.toFixed(1)}ms`).join(' ')}
    </Text>
  )
}

const styles = StyleSheet.create({ text: { fontSize: 11, color: 'black' } })
