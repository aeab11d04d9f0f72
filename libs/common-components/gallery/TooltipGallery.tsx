import { Specimens } from '@veltra/design/gallery/Specimens'
import { Warning } from '@veltra/design/icons/Warning'
import { LabelWithTooltip } from '../label-with-tooltip'

const TEXT =
  'The margin that you can still use for new orders. It grows and shrinks with the prices of what you hold.'
const EVENT = 'Order Form - Help disclosure pressed'

export const TooltipGallery = () => (
  <>
    <Specimens title="icon, at the right, below, warning">
      <LabelWithTooltip labelText="Free margin" tooltipText={TEXT} openTooltipEvent={EVENT} />
      <LabelWithTooltip labelText="Right" tooltipText={TEXT} openTooltipEvent={EVENT} start="right" />
      <LabelWithTooltip labelText="Below" tooltipText={TEXT} openTooltipEvent={EVENT} tooltipPosition={32} />
      <LabelWithTooltip
        labelText="The value of your portfolio is unavailable at the moment"
        labelTone="neutral"
        tooltipText={TEXT}
        openTooltipEvent={EVENT}
        Icon={Warning}
      />
    </Specimens>
    <Specimens title="dashed">
      <LabelWithTooltip withLine labelText="Free margin" tooltipText={TEXT} openTooltipEvent={EVENT} />
      <LabelWithTooltip
        withLine
        labelText="Reduce only"
        labelType="body2"
        tooltipText={TEXT}
        openTooltipEvent={EVENT}
      />
    </Specimens>
  </>
)
