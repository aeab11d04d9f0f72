import { useEffect } from 'react'
import { useSharedValue, withTiming } from 'react-native-reanimated'
import { Specimens } from '@veltra/design/gallery/Specimens'
import {
  COLOR_SETS,
  FoundationLoadingBrick,
  LoadingBrick,
  LoadingChart,
  LoadingCircle,
  type ColorSet,
} from '../loading'
import { LoadingIndicator } from '../loading/LoadingIndicator'
import { PercentageProgressIndicator } from '../loading/PercentageProgressIndicator'

const PROGRESS = [0, 0.25, 0.66, 1]

const Progress = ({ value }: { value: number }) => {
  const progress = useSharedValue(0)
  useEffect(() => {
    progress.set(withTiming(value, { duration: 1000 }))
  }, [progress, value])
  return <PercentageProgressIndicator progress={progress} />
}

export const LoadingGallery = () => (
  <>
    <Specimens title="colour sets">
      {(Object.keys(COLOR_SETS) as ColorSet[]).map(colorSet => (
        <LoadingBrick key={colorSet} colorSet={colorSet} borderRadius={4} />
      ))}
    </Specimens>
    <Specimens title="shapes">
      <LoadingBrick />
      <LoadingBrick rounded width={80} />
      <FoundationLoadingBrick width={120} height={20} borderRadius={4} />
      <LoadingCircle size={32} />
    </Specimens>
    <LoadingChart />
    <Specimens title="progress">
      {PROGRESS.map(value => (
        <Progress key={value} value={value} />
      ))}
      <LoadingIndicator marginBottom={0} />
    </Specimens>
  </>
)
