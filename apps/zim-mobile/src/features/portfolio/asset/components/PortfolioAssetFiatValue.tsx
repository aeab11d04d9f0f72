import { useEffect, useState } from 'react'
import { useWindowDimensions } from 'react-native'
import { distinctUntilChanged, map } from 'rxjs'
import { FadeInOut } from '@veltra/common-components/fade-in-out'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { usePortfolioChartContext } from '../../components/chart/PortfolioChartContext'

interface PortfolioAssetFiatValueProps {
  /** Empty while it can't be told. */
  value: string
  /** The currency's common name. */
  asset: string
  isLoading: boolean
}

/** Whether a point of the page's chart is being scrubbed. */
const useIsChartActive = () => {
  const reading$ = usePortfolioChartContext()?.reading$
  const [isActive, setIsActive] = useState(false)
  useEffect(() => {
    const active$ = reading$?.pipe(
      map(({ isChartActive }) => isChartActive),
      distinctUntilChanged(),
    )
    const subscription = active$?.subscribe(setIsActive)
    return () => subscription?.unsubscribe()
  }, [reading$])
  return isActive
}

/** What the asset is worth now; it hides while the page tells of a point in the past. */
export const PortfolioAssetFiatValue = ({ value, asset, isLoading }: PortfolioAssetFiatValueProps) => {
  const { width } = useWindowDimensions()
  const isChartActive = useIsChartActive()
  if (isLoading) return <SkeletonLoader.Text type="body2" width={width / 5} />
  return (
    <FadeInOut visible={!isChartActive}>
      <ZimTextDuo type="body2" primaryText={value} secondaryText={value && asset} />
    </FadeInOut>
  )
}
