import { Foundation } from '@veltra/design/Foundation'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { useTheme } from '@veltra/design/theme'
import { TEXT_TONE_MAP } from '@veltra/design/text'
import { Trendline } from '../trendline'

const RISING = [3, 4, 3.5, 5, 6, 5.2, 7, 6.8, 8, 9.5, 9, 10]
const FALLING = ['10', '9.4', '9.6', '8', '7.1', '7.4', '6', '5.1', '5.6', '4']

export const TrendlineGallery = () => {
  const theme = useTheme()
  return (
    <>
      <Specimens title="risen, fallen, unchanged">
        <Trendline data={RISING} color={TEXT_TONE_MAP.positive[theme]} />
        <Trendline data={FALLING} color={TEXT_TONE_MAP.negative[theme]} />
        <Trendline data={[1, 1]} />
      </Specimens>
      <Specimens title="error">
        <Trendline data={[]} hasError />
      </Specimens>
      <Specimens title="at once, in a colour of its own">
        <Trendline data={RISING} color={Foundation.color.purple[400]} shouldAnimateTrendline={false} />
      </Specimens>
    </>
  )
}
