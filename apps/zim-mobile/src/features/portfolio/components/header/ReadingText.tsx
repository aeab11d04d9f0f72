import { useMemo } from 'react'
import { map, of } from 'rxjs'
import { StreamText, type StreamTextValue } from '@veltra/common-components/StreamText'
import type { TextType } from '@veltra/design/text'
import { usePortfolioChartContext } from '../chart/PortfolioChartContext'
import { NOTHING_READ, type ChartReading } from '../chart/reading'

const AT_REST$ = of(NOTHING_READ)

interface ReadingTextProps {
  /** Makes the text from what the chart tells. Keeps its identity as long as it makes the same. */
  read: (reading: ChartReading) => StreamTextValue
  type: TextType
  testID?: string
}

/** A text above the chart of a page that follows the finger on the chart, without a render. */
export const ReadingText = ({ read, ...props }: ReadingTextProps) => {
  const reading$ = usePortfolioChartContext()?.reading$ ?? AT_REST$
  const value$ = useMemo(() => reading$.pipe(map(read)), [reading$, read])
  return <StreamText {...props} value$={value$} placeholderWidth={0} />
}
