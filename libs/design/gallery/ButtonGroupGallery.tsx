/*
 * Shows one pair of buttons stacked, inline, in a row that can wrap, and inline at their own
 * widths.
 */
import { Button } from '../button'
import { ButtonGroup, ButtonRow } from '../button-group'
import { Layout } from '../layout'
import { Specimens } from './Specimens'

/**
 * The same elements can stand in several groups, because a React element is only a description and
 * each place mounts its own instance. They need keys, as they are passed on as an array.
 */
const BUTTONS = [
  <Button key="confirm" text="Confirm" />,
  <Button key="cancel" text="Cancel" emphasis="medium" tone="neutral" />,
]

/**
 * The second row has longer texts than the first, to bring about the stacking.
 */
export const ButtonGroupGallery = () => (
  <>
    {(['stacked', 'inline'] as const).map(alignment => (
      <Specimens key={alignment} title={alignment}>
        <Layout flex>
          <ButtonGroup buttons={BUTTONS} alignment={alignment} spacingHorizontal={3} />
        </Layout>
      </Specimens>
    ))}
    <Specimens title="a row, which stacks what doesn’t fit">
      <Layout flex gap={5}>
        <ButtonRow>{BUTTONS}</ButtonRow>
        <ButtonRow>
          <Button text="Take part in the programme" />
          <Button text="Remind me in three months" emphasis="medium" />
        </ButtonRow>
      </Layout>
    </Specimens>
    <Specimens title="inline, each of its own width">
      <Layout flex>
        <ButtonGroup buttons={BUTTONS} alignment="inline" itemFlex={false} spacingHorizontal={3} />
      </Layout>
    </Specimens>
  </>
)
