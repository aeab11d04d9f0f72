/*
 * Shows the button in rows that each look at one aspect, such as emphasis, size, icons, direction,
 * state or width. The lists of values are mapped to buttons, and the rest is written out. There is
 * no state and no press handler, so the buttons only show their looks.
 */
import { Button, type ButtonEmphasis, type ButtonSize, type ButtonTone } from '../button'
import { ArrowRight } from '../icons/ArrowRight'
import { Bell } from '../icons/Bell'
import { Layout } from '../layout'
import { Specimens } from './Specimens'

/**
 * Each emphasis gets a row of its own with all the tones below, which makes 20 buttons from 4
 * emphases and 5 tones.
 */
const EMPHASES: ButtonEmphasis[] = ['high', 'medium', 'low', 'none']
const TONES: ButtonTone[] = ['primary', 'neutral', 'positive', 'negative', 'warning']
/**
 * Also drives the rows for icons and for the vertical direction, so a size added here shows up in
 * all three.
 */
const SIZES: ButtonSize[] = ['xl', 'lg', 'md', 'sm', 'xs']

/**
 * The last button in the row of icons has no text, so its accessibility label is the only name it
 * has for a screen reader. The two with fullWidth stand in a flexible row to show how they share
 * its width.
 */
export const ButtonGallery = () => (
  <>
    {EMPHASES.map(emphasis => (
      <Specimens key={emphasis} title={`emphasis ${emphasis}`}>
        {TONES.map(tone => (
          <Button key={tone} text={tone} emphasis={emphasis} tone={tone} size="md" />
        ))}
      </Specimens>
    ))}
    <Specimens title="size">
      {SIZES.map(size => (
        <Button key={size} text={`Size ${size}`} size={size} />
      ))}
    </Specimens>
    <Specimens title="icons">
      {SIZES.map(size => (
        <Button
          key={size}
          text="Alert"
          iconLeft={Bell}
          iconRight={ArrowRight}
          size={size}
          emphasis="medium"
        />
      ))}
      <Button iconLeft={Bell} emphasis="medium" tone="neutral" accessibilityLabel="Create alert" />
    </Specimens>
    <Specimens title="direction vertical">
      {SIZES.map(size => (
        <Button
          key={size}
          text="Deposit"
          iconLeft={ArrowRight}
          size={size}
          emphasis="medium"
          direction="vertical"
        />
      ))}
    </Specimens>
    <Specimens title="loading, disabled, floating">
      <Button text="Place order" loading size="md" />
      <Button text="Place order" disabled size="md" />
      <Button text="Place order" disabled size="md" emphasis="medium" />
      <Button text="Sell" size="md" emphasis="medium" tone="negative" zimHasBlurBackground />
    </Specimens>
    <Specimens title="fullWidth">
      <Layout horizontal flex gap={3}>
        <Button text="Sell" tone="negative" fullWidth />
        <Button text="Buy" tone="positive" fullWidth />
      </Layout>
    </Specimens>
    <Specimens title="long text">
      <Button text="I understand that futures positions can be closed without notice" fullWidth />
    </Specimens>
  </>
)
