export { BulletDot, BulletItem, useBulletStyle, type BulletItemProps } from './BulletItem'
export { Bullets, type BulletsProps } from './Bullets'
