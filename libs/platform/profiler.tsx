import { useEffect, useState, type ComponentType } from 'react'
import { logService } from './serviceLog'

/** Tells the error-reporting service how long the component took from its first drawing until it was mounted. */
export const withProfiler = <Props extends object>(Component: ComponentType<Props>, name: string) => {
  const Profiled = (props: Props) => {
    const [start] = useState(() => Date.now())
    useEffect(
      () => logService('errorReporting', 'componentMounted', { name, duration: Date.now() - start }),
      [start],
    )
    return <Component {...props} />
  }
  return Profiled
}
