import { useEffect, useState } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Foundation } from '@veltra/design/Foundation'
import { watchDeviceOrientation, type DeviceOrientation } from '@veltra/platform/deviceOrientation'
import { isAndroid } from '@veltra/platform/os'
import { useWindowInsets } from '@veltra/platform/windowInsets'

const { spacing } = Foundation
/** By how much the header may reach under the rounded corner beside the camera. */
const CORNER = 24

/** What the full-screen chart keeps free beside it: only the side of the phone that has the camera. */
export const useChartInsets = () => {
  const insets = useSafeAreaInsets()
  const { left, right } = useWindowInsets()
  const [orientation, setOrientation] = useState<DeviceOrientation>()
  useEffect(() => watchDeviceOrientation(now => setOrientation(now)), [])
  const chartEnd = { landscapeRight: right, portraitUpsideDown: insets.bottom + CORNER }
  return {
    top: insets.top,
    bottom: insets.bottom,
    headerStart:
      orientation === 'landscapeLeft' ? Math.max(0, left - CORNER) : isAndroid ? spacing[2] : spacing[5],
    headerEnd: spacing[5],
    chartEnd: chartEnd[orientation as keyof typeof chartEnd] ?? 0,
  }
}
