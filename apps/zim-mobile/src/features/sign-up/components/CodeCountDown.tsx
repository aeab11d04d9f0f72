import { Badge } from '@veltra/design/badge'
import { Clock } from '@veltra/design/icons/Clock'
import { useCountDown, type CountDownOptions } from '../hooks/useCountDown'

/** How long the code is still good. Alone it is drawn anew with every second. */
export const CodeCountDown = (props: CountDownOptions) => {
  const { countDownText, expired } = useCountDown(props)
  if (!countDownText) return null
  return <Badge size="md" iconLeft={Clock} text={countDownText} tone={expired ? 'negative' : 'neutral'} />
}
