export { CameraButton } from './CameraButton'
export { CameraOverlay, type CameraOverlayProps } from './CameraOverlay'
export { ScanArea, type ScanAreaProps } from './ScanArea'
export { ScanAreaCorner, type ScanAreaCornerProps } from './ScanAreaCorner'
