import { useEffect, useState, type ReactNode } from 'react'
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native'
import { isAndroid } from '@veltra/platform/os'
import { getEventTime } from './eventTime'
import { PerformanceDebugView } from './PerformanceDebugView'
import { createRenderProgress } from './renderProgress'
import { isMeasuring, isShowingMeasures } from './settings'

interface MarkerProps {
  /** The screen, under the name that it gave `useRunMarkerOnce`. */
  name: string
  /** A new one means that the screen shows something else. */
  id?: string | number | null
  readyToInteract?: boolean
}

const hasMark = (name: string) => performance.getEntriesByName(name, 'mark').length > 0

const Marker = ({ id, name, readyToInteract = false }: MarkerProps) => {
  const [progress] = useState(createRenderProgress)

  const measure = (steps: readonly string[], end: number) => {
    if (hasMark(name)) steps.forEach(step => performance.measure(`ui.${name}.${step}`, { start: name, end }))
  }
  const onLayout = (event: LayoutChangeEvent) =>
    measure(progress.layOut(id, readyToInteract), getEventTime(event))

  useEffect(() => measure(progress.update(readyToInteract), performance.now()))

  return (
    <View
      key={id}
      collapsable={false}
      pointerEvents="none"
      onLayout={onLayout}
      style={isShowingMeasures && styles.box}
    >
      {isShowingMeasures && <PerformanceDebugView name={name} />}
    </View>
  )
}

/** Measures how long the screen takes until it stands and until it can be used, in builds that ask for it. */
export const TimeToRender = ({ children, ...marker }: MarkerProps & { children?: ReactNode }) => (
  <>
    {children}
    {isMeasuring && <Marker {...marker} />}
  </>
)

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    top: isAndroid ? 0 : 50,
    left: 5,
    backgroundColor: 'rgba(255, 255, 255, 0.9)',
  },
})
