/*
 * Shows one list that mixes plain texts with bullet items, which have a heading or an icon.
 */
import { BulletItem, Bullets } from '../bullets'
import { CircleIconText } from '../circle-icon'
import { Specimens } from './Specimens'

/**
 * The second text stands in braces to be a child of its own; as bare text it would run on from the
 * first.
 */
export const BulletsGallery = () => (
  <Specimens title="texts, with a heading, with an icon">
    <Bullets flex>
      Your position can be closed without notice.
      {'You can lose more than you put in, if the market moves fast enough against you.'}
      <BulletItem heading="Collateral" body="Assets in your wallet secure what you borrow." />
      <BulletItem icon={<CircleIconText text="1" />} body="Choose a pair." />
    </Bullets>
  </Specimens>
)
