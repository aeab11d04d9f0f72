import { expect, it } from 'vitest'
import { encodeSegmentationHeader } from './encodeSegmentationHeader'
import { Segmentation, segmentation } from './segmentation'

const { DeviceType, Feature } = Segmentation

it.each([
  [DeviceType.Smartphone, Feature.Undefined, '60g2'],
  [DeviceType.Tablet, Feature.Undefined, '60o2'],
  [DeviceType.Smartphone, Feature.SpotTrading, '1060g2'],
  [DeviceType.Smartphone, Feature.Withdrawal, '2g60g2'],
  [DeviceType.Smartphone, Feature.ScheduledSimpleOrder, '5060g2'],
])('encodes device %i with feature %i as %s', (device, feature, header) => {
  expect(encodeSegmentationHeader({ ...segmentation, device: () => device, feature })).toBe(header)
})
