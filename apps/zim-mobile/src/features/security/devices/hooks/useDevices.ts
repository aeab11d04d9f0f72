import { isSameDay } from 'date-fns'
import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { ApprovedDevice } from '@veltra/api/operations/devices'
import { localeSelector } from '@veltra/app-shared/appShared/selectors'
import { useToday } from '@veltra/app-shared/formatting/today'
import { dateTimePresets } from '@veltra/app-shared/intl/dateTimePresets'
import { currentDeviceIdSelector, devicesByLastLoginSelector } from '@veltra/security/state/selectors'

const MAX_NAME_LENGTH = 18
const MAX_AREA_LENGTH = 16

const shorten = (text: string, length: number) =>
  text.length > length ? `${text.slice(0, length - 1)}…` : text

interface Language {
  t: (key: string) => string
  exists: (key: string) => boolean
}

const describeArea = (area: string | undefined, { t, exists }: Language) => {
  if (!area) return undefined
  const key = `COUNTRIES.${area.toUpperCase()}`
  return exists(key) ? shorten(t(key), MAX_AREA_LENGTH) : area
}

interface Words extends Language {
  locale?: string
  currentId: string
  today: number
}

export const describeDevice = (device: ApprovedDevice, { locale, currentId, today, ...words }: Words) => {
  const date = new Date(device.last_login * 1000)
  return {
    id: device.id,
    deviceName: shorten(device.name || device.user_agent || device.id, MAX_NAME_LENGTH),
    areaName: describeArea(device.area, words),
    lastLogin: isSameDay(date, today)
      ? `${words.t('COMMON.TODAY')}, ${dateTimePresets.TIME_SIMPLE(locale)(date)}`
      : dateTimePresets.DATETIME_MED(locale)(date),
    ipAddress: device.ip_address,
    userAgent: device.user_agent,
    deviceType: device.type,
    isCurrentDevice: device.id === currentId,
  }
}

export type DeviceView = ReturnType<typeof describeDevice>

/** The devices that may sign in, the one that did so last first. */
export const useDevices = (): readonly DeviceView[] => {
  const { t, i18n } = useTranslation()
  const devices = useSelector(devicesByLastLoginSelector)
  const currentId = useSelector(currentDeviceIdSelector)
  const locale = useSelector(localeSelector)
  const today = useToday()
  return useMemo(
    () =>
      devices.map(device =>
        describeDevice(device, { t, exists: key => i18n.exists(key), locale, currentId, today }),
      ),
    [devices, currentId, locale, today, t, i18n],
  )
}

export const useDeviceById = (id: string) => useDevices().find(device => device.id === id)
