export { addTestID } from './addTestID'
export { Icon, type IconProps } from './Icon'
export { Label, type LabelProps } from './Label'
